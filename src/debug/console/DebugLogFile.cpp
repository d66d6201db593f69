#include "debug/console/DebugLogFile.h"

#include "engine/data/DateTime.h"
#include "engine/files/UserFiles.h"

DebugLogFile::DebugLogFile(std::string filename, bool append, bool autoFlush)
    : filename(std::move(filename)), autoFlush(autoFlush) {
  Open(append);
}

std::filesystem::path DebugLogFile::DirectoryPath() { return UserFiles::Folder() / "DebugLogs"; }

void DebugLogFile::Open(bool append) {
  std::error_code shownByTheWriter;
  std::filesystem::create_directories(DirectoryPath(), shownByTheWriter);
  writer.open(Path(), append ? std::ios::app : std::ios::trunc);
}

void DebugLogFile::Log(std::string_view message) {
  if (!writer.is_open()) return;
  writer.clear();  // there may be room again on a disk that was full
  writer << ToText(DateTime::Now(), "yyyy-MM-ddTHH:mm:ss") << ' ' << message << '\n';
  if (autoFlush) writer.flush();
}

void DebugLogFile::Clear() {
  Close();
  Open(false);
}
