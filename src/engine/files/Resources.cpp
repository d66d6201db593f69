/*
 * Finds files by a path without ending, in the added folders and then in the packaged one. Reading
 * by text or bytes goes through the same search, which tries one folder completely before the
 * next. Listing merges the names from all folders instead. Absolute paths and paths with ".." are
 * refused throughout. Contents are read from disk at each call, so there is nothing to release.
 */
#include "engine/files/Resources.h"

#include <fstream>
#include <set>
#include <sstream>

#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"

namespace fs = std::filesystem;

namespace Resources {
namespace {
// The endings of each kind, the preferred one first.
const std::vector<std::string_view>& EndingsOf(Kind kind) {
  // `at` throws for a kind without a row, so a new kind needs one here. The row of `Any` is empty
  // because callers handle that kind themselves.
  static const std::map<Kind, std::vector<std::string_view>> endings{
      {Kind::Text, {".txt", ".xml", ".json"}},
      {Kind::Picture, {".png", ".jpg"}},
      {Kind::Sound, {".ogg", ".wav"}},
      {Kind::Font, {".otf", ".ttf"}},
      {Kind::Atlas, {".atlas"}},
      {Kind::Template, {".xml"}},
      {Kind::Material, {".material"}},
      {Kind::Model, {".glb"}},
      {Kind::Bundle, {".bundle"}},
      {Kind::Any, {}},
  };
  return endings.at(kind);
}
// The folder `resources` is beside the program or in a parent folder.
fs::path Packaged() {
  std::error_code none;
  // For a program at /a/b/app this tries /a/b and then /a, and stops before the root. If the link
  // can't be read, the path is empty and the result is relative to the working directory.
  for (fs::path at = fs::read_symlink("/proc/self/exe", none).parent_path(); at.has_relative_path();
       at = at.parent_path()) {
    if (fs::is_directory(at / "resources", none)) return at / "resources";
  }
  return "resources";
}

ProcessWide<std::vector<fs::path>> added;
// Paths already logged as missing, regardless of the kind that was asked for.
ProcessWide<std::set<std::string, std::less<>>> missed;

// Refuses ".." only as a whole part of the path: "a..b" passes, "a/../b" doesn't.
bool StaysInside(const fs::path& path) {
  return path.is_relative() && std::find(path.begin(), path.end(), "..") == path.end();
}
}  // namespace

std::vector<fs::path> Folders() {
  static const fs::path packaged = Packaged();
  // Reversed, so that the folder added last is searched first.
  std::vector<fs::path> folders(added->rbegin(), added->rend());
  folders.push_back(packaged);
  return folders;
}

std::optional<fs::path> FindPath(std::string_view path, Kind kind) {
  const fs::path wanted(path);
  if (StaysInside(wanted) && wanted.has_filename()) {
    for (const fs::path& folder : Folders()) {
      std::error_code none;
      if (kind != Kind::Any) {
        // The folder counts more than the ending: a .jpg in an added folder wins over a packaged
        // .png.
        for (const std::string_view ending : EndingsOf(kind)) {
          // The ending is appended, not replaced, so a name with a dot of its own stays whole.
          if (fs::path file = folder / (std::string(path) += ending); fs::is_regular_file(file, none)) return file;
        }
        continue;
      }
      for (const auto& entry : fs::directory_iterator((folder / wanted).parent_path(), none)) {
        // The stem of "front.png~" is "front" too, so the comparison of stems alone would accept
        // it.
        const bool isBackup = entry.path().native().ends_with('~');  // left by an editor
        if (entry.path().stem() == wanted.filename() && !isBackup && entry.is_regular_file(none)) return entry.path();
      }
    }
  }
  if (missed->emplace(path).second) Log(LogLevel::Warning, "There is no resource \"" + std::string(path) + "\".");
  return {};
}
std::optional<std::string> FindBytes(std::string_view path, Kind kind) {
  const auto file = FindPath(path, kind);
  if (!file) return {};
  std::ostringstream bytes;
  // An empty file gives an empty string, which callers can tell from a missing file.
  bytes << std::ifstream(*file, std::ios::binary).rdbuf();
  return std::move(bytes).str();
}
std::optional<std::string> FindText(std::string_view path) { return FindBytes(path, Kind::Text); }

std::vector<std::string> List(std::string_view folder, Kind kind) {
  // The set sorts the names and merges duplicates, such as a picture that is in two folders or has
  // two endings.
  std::set<std::string> names;
  if (!StaysInside(folder)) return {};
  for (const fs::path& root : Folders()) {
    std::error_code none;
    for (const auto& entry : fs::directory_iterator(root / folder, none)) {
      if (entry.is_regular_file(none) && IsOfKind(entry.path().extension().string(), kind)) {
        names.insert((fs::path(folder) / entry.path().stem()).string());
      }
    }
  }
  return {names.begin(), names.end()};
}

bool IsOfKind(std::string_view ending, Kind kind) {
  const auto& endings = EndingsOf(kind);
  return kind == Kind::Any || std::find(endings.begin(), endings.end(), ending) != endings.end();
}

void AddFolder(fs::path folder) { added->push_back(std::move(folder)); }

NextFrame ReleaseUnused() { return {}; }
}  // namespace Resources
