#include "engine/storage/store.h"

#include <fcntl.h>
#include <linux/magic.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <sys/vfs.h>
#include <unistd.h>

#include <cerrno>
#include <memory>
#include <set>
#include <system_error>
#include <utility>
#include <vector>

#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/storage/json.h"

namespace engine::storage {

namespace {

constexpr std::string_view kStoreName = "save.json";
constexpr int kFormat = 1;
constexpr int kMostLinks = 40;  // as for the system

struct Entry {
    std::string key;
    std::string value;

    void Fields(FieldVisitor& visit) {
        visit("key", key);
        visit("value", value);
    }
};

struct Store {
    int format = 0;
    std::vector<Entry> entries;

    void Fields(FieldVisitor& visit) {
        visit("format", format);
        visit("entries", entries);
    }
};

std::error_code LastError() {
    return {errno, std::generic_category()};
}

class File {
public:
    File(const std::filesystem::path& path, int flags) : descriptor_(::open(path.c_str(), flags | O_CLOEXEC, 0644)) {}
    File(const File&) = delete;
    File& operator=(const File&) = delete;
    ~File() { Close(); }

    bool IsOpen() const { return descriptor_ >= 0; }

    bool Write(std::string_view text) const {
        while (!text.empty()) {
            const ssize_t written = ::write(descriptor_, text.data(), text.size());
            if (written < 0 && errno != EINTR) {
                return false;
            }
            text.remove_prefix(written > 0 ? static_cast<std::size_t>(written) : 0);
        }
        return true;
    }

    bool ReadAll(std::string& text) const {
        char part[65536];
        for (;;) {
            const ssize_t length = ::read(descriptor_, part, sizeof part);
            if (length == 0) {
                return true;
            }
            if (length > 0) {
                text.append(part, static_cast<std::size_t>(length));
            } else if (errno != EINTR) {
                return false;
            }
        }
    }

    // Held until the file is closed. A file system that has no locks hinders nobody.
    bool Lock() const { return ::flock(descriptor_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; }
    bool ReachDisk() const { return IsOpen() && ::fsync(descriptor_) == 0; }
    bool Close() { return descriptor_ < 0 || ::close(std::exchange(descriptor_, -1)) == 0; }

private:
    int descriptor_;
};

struct State {
    std::filesystem::path folder;
    std::filesystem::path file;    // the store's
    std::filesystem::path second;  // written instead since another store has come into its place
    std::set<std::string> own;     // what may lie there of this run: the last text that was stored, and tries since
    std::optional<Store> store;    // read at the first use
    bool may_write = true;         // false when there is a store that could neither be read nor moved aside
    std::error_code error;         // of the last flush
    std::vector<std::filesystem::path> kept_files;
    std::unique_ptr<File> lock;
};

RunStatic<State> s_state;

bool IsOnFat(const std::filesystem::path& path) {
    struct statfs disk = {};
    return ::statfs(path.c_str(), &disk) == 0 && disk.f_type == MSDOS_SUPER_MAGIC;
}

// Written beside its place and swapped in once it is whole on the disk. Answers what went wrong, if anything.
// A FAT stick may be pulled out at any moment. The order sees to it that the old text or the new one is there then, and
// that another can be written.
std::error_code SwapIn(const std::filesystem::path& path, std::string_view text) {
    std::error_code error;
    std::filesystem::create_directories(path.parent_path(), error);
    // Where the folder is a link that leads nowhere, the cause shows when the file is opened.
    if (error && error != std::errc::file_exists) {
        return error;
    }
    const File folder(path.parent_path(), O_RDONLY);  // synced if it can: some may not be read
    const bool is_on_fat = IsOnFat(path.parent_path());
    // FAT frees the old text's place as soon as nobody holds it: that has to wait. NFS moves away what is held.
    const File old(is_on_fat ? path : "", O_PATH);
    const std::filesystem::path fresh = path.string() + ".new";
    ::unlink(fresh.c_str());  // one that another user has left can't be written to
    File file(fresh, O_WRONLY | O_CREAT | O_TRUNC);
    if (!file.IsOpen() || !file.Write(text)) {
        return LastError();
    }
    if (is_on_fat) {
        folder.ReachDisk();  // FAT's table goes along: it has to be there before a name leads to the text
    }
    if (!file.ReachDisk() || !file.Close() || ::rename(fresh.c_str(), path.c_str()) != 0) {
        return LastError();
    }
    if (old.IsOpen()) {
        folder.ReachDisk();  // the new text loses one name before it gets the other: what deletes one spoils both
    }
    error = File(path, O_RDONLY).ReachDisk() ? std::error_code() : LastError();
    folder.ReachDisk();
    return error;
}

std::string CannotWrite(const std::filesystem::path& path, std::error_code error) {
    return "Cannot write " + path.string() + ": " + error.message();
}

bool Holds(const std::filesystem::path& path, std::string_view text) {
    std::string held;
    return File(path, O_RDONLY).ReadAll(held) && held == text;
}

// A name that is free, or under which this very text has been kept before.
std::filesystem::path PlaceToKeep(const std::filesystem::path& wanted, std::string_view text) {
    std::filesystem::path path = wanted;
    std::error_code ignored;
    for (int number = 2; std::filesystem::exists(path, ignored) && !Holds(path, text); ++number) {
        path = wanted.string() + "-" + std::to_string(number);
    }
    return path;
}

void PutAside(const std::filesystem::path& path, std::string_view text) {
    const std::filesystem::path aside = PlaceToKeep(path.string() + ".damaged", text);
    if (::rename(path.c_str(), aside.c_str()) == 0) {
        s_state->kept_files.push_back(aside);
        ReportError("The save file " + path.string() + " is damaged. It is kept as " + aside.string() +
                    "; the game starts afresh.");
    } else {
        s_state->may_write = false;
        ReportError("The save file " + path.string() + " is damaged and cannot be moved aside (" +
                    LastError().message() + "). Nothing will be saved.");
    }
}

Store ReadStore() {
    const std::filesystem::path& path = s_state->file;
    const File file(path, O_RDONLY);
    if (!file.IsOpen() && errno == ENOENT) {
        return {};
    }
    std::string text;
    if (!file.IsOpen() || !file.ReadAll(text)) {
        s_state->may_write = false;
        ReportError("Cannot read the save file " + path.string() + ": " + LastError().message() +
                    ". Nothing will be saved.");
        return {};
    }
    Store store;
    if (!FromWholeJson(text, store) || store.format != kFormat) {
        PutAside(path, text);
        return {};
    }
    s_state->own = {text};
    return store;
}

bool IsFree(const std::filesystem::path& place) {
    const File file(place, O_RDONLY);
    std::string held;
    return file.IsOpen() ? file.ReadAll(held) && (held.empty() || s_state->own.contains(held)) : errno == ENOENT;
}

// Another store may have come into this one's place: its disk came late, another computer has played on, or the player
// has put a backup back. That one stays for the next run, and this one goes on beside it while that is there.
std::filesystem::path PlaceFor(std::string_view text) {
    if (IsFree(s_state->file)) {
        return s_state->file;
    }
    const bool goes_on = !s_state->second.empty() && IsFree(s_state->second);
    return goes_on ? s_state->second : PlaceToKeep(s_state->file.string() + ".second", text);
}

Store& OpenStore() {
    if (!s_state->store) {
        s_state->store = s_state->folder.empty() ? Store() : ReadStore();
    }
    return *s_state->store;
}

Entry* FindEntry(std::string_view key) {
    return FindIn(OpenStore().entries, key, &Entry::key);
}

}  // namespace

void SetFolder(const std::filesystem::path& folder) {
    *s_state = State();
    s_state->folder = folder;
    s_state->file = folder / kStoreName;
    // Swapping in would replace a link. One may lead to a disk that isn't there yet, or in a circle.
    std::error_code ignored;
    for (int links = 0; links < kMostLinks && std::filesystem::is_symlink(s_state->file, ignored); ++links) {
        s_state->file = s_state->file.parent_path() / std::filesystem::read_symlink(s_state->file, ignored);
    }
}

bool LockFolder() {
    std::error_code ignored;  // a folder that can't be made shows when the store is written
    std::filesystem::create_directories(s_state->folder, ignored);
    s_state->lock = std::make_unique<File>(s_state->folder, O_RDONLY | O_DIRECTORY);
    return s_state->lock->Lock();
}

const std::filesystem::path& Folder() {
    return s_state->folder;
}

void Set(std::string_view key, std::string_view value) {
    if (Entry* entry = FindEntry(key)) {
        entry->value = value;
    } else {
        OpenStore().entries.push_back({std::string(key), std::string(value)});
    }
}

std::optional<std::string> Get(std::string_view key) {
    const Entry* entry = FindEntry(key);
    return entry != nullptr ? std::optional<std::string>(entry->value) : std::nullopt;
}

void Clear() {
    OpenStore().entries.clear();
}

bool Flush() {
    Store& store = OpenStore();
    if (s_state->folder.empty()) {
        return true;
    }
    store.format = kFormat;
    if (!s_state->may_write) {
        return false;
    }
    const std::string text = ToJson(store);
    const std::filesystem::path place = PlaceFor(text);
    const std::error_code before = std::exchange(s_state->error, SwapIn(place, text));
    if (s_state->error) {
        s_state->own.insert(text);  // it may lie there all the same
        if (!before) {
            ReportError(CannotWrite(place, s_state->error));
        }
        return false;
    }
    s_state->own = {text};
    if (place == s_state->file) {
        s_state->second.clear();
    } else if (place != s_state->second) {
        s_state->second = place;
        ReportError("Another game has come into " + s_state->file.string() + ". This one goes on in " + place.string() +
                    ".");
    }
    return true;
}

void FlushWhatFailed() {
    if (s_state->error) {
        Flush();
    }
}

Trouble TroubleNow() {
    if (!s_state->may_write) {
        return Trouble::CannotRead;
    }
    switch (s_state->error.value()) {
        case 0:
            return Trouble::None;
        case ENOSPC:
        case EDQUOT:
            return Trouble::DiskFull;
        default:
            return Trouble::CannotWrite;
    }
}

std::string WhyNotWritten() {
    return s_state->error.message();
}

const std::filesystem::path& SecondFile() {
    return s_state->second;
}

void KeepDamaged(std::string_view name, std::string_view text) {
    std::string line = "The saved " + std::string(name) + " is damaged and starts afresh.";
    if (!s_state->folder.empty()) {
        const std::filesystem::path aside = PlaceToKeep(s_state->folder / (std::string(name) + ".damaged"), text);
        const std::error_code error = SwapIn(aside, text);
        if (!error) {
            s_state->kept_files.push_back(aside);
        }
        line += " " + (error ? CannotWrite(aside, error) : "Its text is kept as " + aside.string()) + ".";
    }
    ReportError(line);
}

const std::vector<std::filesystem::path>& KeptFiles() {
    return s_state->kept_files;
}

}  // namespace engine::storage
