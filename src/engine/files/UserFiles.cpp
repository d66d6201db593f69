/*
 * Reads, replaces, extends and removes files below one folder, which comes from the environment
 * unless `SetFolder` changes it. Each access by name first goes through `PathOf`, which refuses
 * names that would lead elsewhere. Replacing writes a second file and renames it over the first,
 * while appending works on the file itself.
 */
#include "engine/files/UserFiles.h"

#include <cstdlib>
#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <sys/stat.h>
#include <unistd.h>

#include "engine/object/Log.h"

namespace fs = std::filesystem;

namespace UserFiles {
namespace {
fs::path DefaultFolder() {
  // A relative path in the variable is ignored, and the home folder is used instead.
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/') return fs::path(data) / "zuzu";
  const char* home = std::getenv("HOME");
  return fs::path(home ? home : "/tmp") / ".local/share/zuzu";
}
// Set during static initialization, so the initializers of other globals can't rely on it.
fs::path folder = DefaultFolder();

// Creates missing folders so that only the owner can access them.
void MakeFolders(const fs::path& path) {
  std::error_code none;
  if (path.empty() || fs::is_directory(path, none)) return;
  // Parents come first, because `mkdir` creates a single level. Folders that exist keep their
  // permissions.
  MakeFolders(path.parent_path());
  mkdir(path.c_str(), 0700);
}
bool WriteAll(int file, std::string_view content) {
  // `write` may take only a part of the content or be interrupted by a signal, so the loop goes on
  // with the rest.
  while (!content.empty()) {
    const ssize_t written = write(file, content.data(), content.size());
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) return false;
    content.remove_prefix(std::size_t(written));
  }
  return true;
}
}  // namespace

const fs::path& Folder() { return folder; }
void SetFolder(fs::path next) { folder = std::move(next); }

std::optional<fs::path> PathOf(std::string_view name) {
  const fs::path path(name);
  // Refuses "", "a/" and "/a". A zero byte would end the name early in the system calls.
  if (!path.has_filename() || path.is_absolute() || name.find('\0') != name.npos) return {};
  for (const fs::path& part : path) {
    if (part == ".." || part == ".") return {};
  }
  return folder / path;
}

// An empty file gives an empty string; a refused name, a folder or a file that can't be opened
// gives nothing.
std::optional<std::string> Read(std::string_view name) {
  const auto path = PathOf(name);
  std::error_code none;
  if (!path || !fs::is_regular_file(*path, none)) return {};
  std::ifstream in(*path, std::ios::binary);
  if (!in) return {};
  std::ostringstream bytes;
  bytes << in.rdbuf();
  return std::move(bytes).str();
}

bool Write(std::string_view name, std::string_view content) {
  const auto path = PathOf(name);
  if (!path) {
    Log(LogLevel::Error, "This is no name for a file of the player: \"" + std::string(name) + "\".");
    return false;
  }
  MakeFolders(path->parent_path());
  // In the same folder, because `rename` can't move a file to another file system.
  const std::string next = path->string() + ".new";
  const int file = open(next.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_NOFOLLOW | O_CLOEXEC, 0600);
  // The content must be on the disk before the rename, or a crash could leave the final name with
  // incomplete content.
  bool written = file >= 0 && WriteAll(file, content) && fsync(file) == 0;
  // `close` stands first so that it also runs after a failed write.
  if (file >= 0) written = close(file) == 0 && written;
  written = written && rename(next.c_str(), path->c_str()) == 0;
  if (!written) {
    // Read before `unlink`, which can change `errno`.
    const std::string why = std::strerror(errno);
    if (file >= 0) unlink(next.c_str());
    Log(LogLevel::Error, "The file \"" + std::string(name) + "\" could not be written: " + why);
  }
  return written;
}

// `O_APPEND` puts each write at the current end of the file. Unlike in `Write`, a failure leaves
// no log line.
bool Append(std::string_view name, std::string_view content) {
  const auto path = PathOf(name);
  if (!path) return false;
  MakeFolders(path->parent_path());
  const int file = open(path->c_str(), O_WRONLY | O_CREAT | O_APPEND | O_NOFOLLOW | O_CLOEXEC, 0600);
  if (file < 0) return false;
  const bool written = WriteAll(file, content);
  close(file);
  return written;
}

// A refused name or a missing file is ignored.
void Remove(std::string_view name) {
  std::error_code none;
  if (const auto path = PathOf(name)) fs::remove(*path, none);
}
// Also true for a folder, for which `Read` gives nothing.
bool Exists(std::string_view name) {
  std::error_code none;
  const auto path = PathOf(name);
  return path && fs::exists(*path, none);
}
}  // namespace UserFiles
