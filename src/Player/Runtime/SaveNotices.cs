namespace Plumiver.Player;

/// <summary>What the player reads when saves are in trouble: what has happened, and what to do.</summary>
static class SaveNotices
{
    const string InMemory = "Изменения пока только в памяти.";

    public static string NotSaved(string name) => $"Не удалось сохранить «{name}». {InMemory} Проверьте свободное место и доступ к папке.";

    public static string NotSaved(string name, string reason) => $"Не удалось сохранить «{name}». {InMemory} {reason}";

    /// <param name="wasMissing">There was no damaged file, which would be kept.</param>
    public static string FromBackup(string name, bool wasMissing) =>
        $"Сохранение «{name}» {(wasMissing ? "пропало и восстановлено из резервной копии." : "восстановлено из резервной копии. Повреждённый файл сохранён рядом.")}";

    public static string BeginsAnew(string name) =>
        $"Сохранения «{name}» нет, а его резервные копии повреждены. Оно начато заново, копии отложены рядом.";

    /// <param name="together">All files that refer to each other: an older one among newer ones would give characters what belongs to others.</param>
    public static string Damaged(SharedObject damaged, IReadOnlyList<SharedObject> together)
    {
        string files = together.Count == 1
            ? $"восстановите файл из копии: {damaged.FilePath}"
            : $"восстановите из одной копии все эти файлы, они связаны между собой:\n\n{string.Join('\n', together.Select(store => store.FilePath))}";
        return $"{Protected(damaged.Name)} Закройте игру и {files}\n\nЕсли копии нет, уберите {Path.GetFileName(damaged.FilePath)} из папки: он начнётся заново.";
    }

    public static string OutOfReach(SharedObject store) =>
        $"{Protected(store.Name)} Закройте игру и программы, которые держат этот файл, и проверьте доступ к нему: {store.FilePath}";

    static string Protected(string name) => $"Не удалось прочитать сохранение «{name}». Оно защищено от перезаписи.";

    public static string FromLaterVersion(string name) =>
        $"Сохранение «{name}» сделано более новой версией игры. Обновите Plumiver. До этого игра ничего не сохраняет, чтобы его не испортить.";

    public static string Unfinished(string folder) =>
        "Последнее сохранение прервалось, и закончить его не удалось: его файлы недоступны. Игра открыла то, что было сохранено перед ним. " +
        $"Проверьте доступ к папке: {folder}";

    public static string FolderIsGone(string folder) =>
        $"Папка с сохранениями пропала: {folder}\n\nВерните её на место или подключите диск, а потом нажмите «Понятно». " +
        "Если её не будет, игра начнёт новую и сохранит всё туда. Файлы ваших картинок останутся в старой.";

    public static string NoFolder(string folder) =>
        $"Новую папку для сохранений создать не удалось: {folder}\n\n{InMemory} Подключите диск, на котором она была: игра сохранит всё сама. " +
        "Если закрыть игру раньше, изменения пропадут.";

    /// <param name="folder">Where those lie that had to make way.</param>
    /// <param name="saves">The folder of all saves, which is laid out like that one.</param>
    public static string Kept(string folder, string saves) =>
        "Сохранения изменились без игры: так бывает, когда их папку синхронизируют с другим компьютером. Обе версии целы: одна открыта в игре, " +
        $"другая отложена в папку {folder}\n\n{BackTo(saves)}";

    public static string KeptUnfinished(string folder, string saves) =>
        "Одно из сохранений прервалось, а на его месте уже лежит другое. Оба целы: в игре открыто то, что лежало на месте, " +
        $"а прерванное отложено в папку {folder}\n\n{BackTo(saves)}";

    static string BackTo(string saves) =>
        $"Чтобы играть с отложенным, закройте игру и скопируйте всё из этой папки в {saves} с заменой файлов. " +
        "Если нужно и то, что открыто сейчас, сначала сделайте копию всей папки с сохранениями.";
}
