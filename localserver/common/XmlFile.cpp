#include "common/XmlFile.h"

#include <algorithm>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace localserver {

bool IsXmlFile(const std::filesystem::directory_entry& entry) {
  std::error_code none;
  return entry.path().extension() == ".xml" && !entry.path().filename().string().starts_with('.') &&
         entry.is_regular_file(none);
}

std::vector<std::filesystem::path> XmlFilesIn(const std::filesystem::path& folder) {
  std::vector<std::filesystem::path> files;
  if (!std::filesystem::is_directory(folder)) return files;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    if (IsXmlFile(entry)) files.push_back(entry.path());
  }
  std::ranges::sort(files);
  return files;
}

pugi::xml_document ReadXmlFile(const std::filesystem::path& file) {
  const std::ifstream stream(file, std::ios::binary);
  if (!stream) throw std::runtime_error(file.string() + ": can't be opened");
  std::ostringstream text;
  text << stream.rdbuf();
  return ParseXmlOf(file, text.str());
}

pugi::xml_document ParseXmlOf(const std::filesystem::path& file, const std::string& text) {
  pugi::xml_document document;
  const auto result = document.load_buffer(text.data(), text.size());
  if (result) return document;
  const auto place = text.begin() + std::clamp<std::ptrdiff_t>(result.offset, 0, std::ssize(text));
  throw std::runtime_error(file.string() + ":" + std::to_string(1 + std::count(text.begin(), place, '\n')) + ": " +
                           result.description());
}

}  // namespace localserver
