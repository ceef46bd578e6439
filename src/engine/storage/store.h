#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The data folder of the game: a key/value store of texts, and text files beside it. The store lies in one
// file that is written new and swapped in, so that a stop at any moment leaves the old or the new one, whole.
//
// Without a folder everything stays in memory for the run and nothing reaches the disk.

namespace engine::storage {

// Chosen before the first use; the folder is made when something is first written.
void SetFolder(const std::filesystem::path& folder);
// Keeps other games out of the folder until the run ends. False when one of them is in there.
bool LockFolder();
const std::filesystem::path& Folder();  // for text files of the game's own

void Set(std::string_view key, std::string_view value);  // on the disk only after a Flush
std::optional<std::string> Get(std::string_view key);
void Clear();  // likewise
// False when the store could not be written. What was there before is then untouched. The frame tries again every few
// seconds, and the run's end a last time.
bool Flush();
void FlushWhatFailed();

// What keeps the store from the disk: the last flush has failed, or there is one that can't be read. That one is never
// replaced, so nothing is written in this run.
enum class Trouble { None, DiskFull, CannotWrite, CannotRead };
Trouble TroubleNow();
std::string WhyNotWritten();  // in English
// Where this run goes on since another store has come into its place; else empty.
const std::filesystem::path& SecondFile();

// Puts a text that cannot be read aside, in a file of its own beside the store, and reports that it did.
void KeepDamaged(std::string_view name, std::string_view text);
// All that was put aside in this run, the store itself as well.
const std::vector<std::filesystem::path>& KeptFiles();

}  // namespace engine::storage
