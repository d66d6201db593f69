#pragma once
#include <filesystem>
#include <fstream>
#include <string>

// A text log of a developer tool, in a separate folder among the player's files. Each line begins with its time.
class DebugLogFile final {
 public:
  DebugLogFile(std::string filename, bool append, bool autoFlush);

  static std::filesystem::path DirectoryPath();
  std::filesystem::path Path() const { return DirectoryPath() / filename; }

  void Log(std::string_view message);  // does nothing after `Close`
  void Clear();                        // the file stays open
  void Close() { writer.close(); }

 private:
  void Open(bool append);

  const std::string filename;
  const bool autoFlush;
  std::ofstream writer;
};
