#include "course/Attic.h"

#include <algorithm>
#include <fstream>
#include <libdeflate.h>
#include <unistd.h>
#include <vector>

namespace localserver {

namespace {

constexpr const char* kEnding = ".work";

// A file begins with a line of the two sizes and the checksum.
struct Header {
  std::size_t fileSize = 0, depthsSize = 0;
  std::uint32_t checksum = 0;
};

std::optional<Header> ReadHeader(std::istream& stream) {
  Header header;
  if (!(stream >> header.fileSize >> header.depthsSize >> header.checksum) || stream.get() != '\n') return std::nullopt;
  return header;
}

// Files of other programs may have the same ending. A file that a stopped server has left unfinished is shorter than
// its header says.
bool IsKeptWork(const std::filesystem::path& path, std::uintmax_t size) {
  std::ifstream stream(path, std::ios::binary);
  const auto header = ReadHeader(stream);
  return header && size <= static_cast<std::uintmax_t>(stream.tellg()) + header->fileSize + header->depthsSize;
}

std::uint32_t ChecksumOf(const Work& work) {
  return libdeflate_crc32(libdeflate_crc32(0, work.file.data(), work.file.size()), work.depths.data(),
                          work.depths.size());
}

}  // namespace

Attic::Attic(std::filesystem::path folder, std::uintmax_t mostBytes)
    : folder(std::move(folder)), mostBytes(mostBytes) {}

std::optional<Work> Attic::Find(const std::string& key) const {
  const auto path = folder / (key + kEnding);
  std::error_code error;
  const std::uintmax_t size = std::filesystem::file_size(path, error);
  std::ifstream stream(path, std::ios::binary);
  const auto header = ReadHeader(stream);
  if (error || !header || header->fileSize > size || header->depthsSize > size) return std::nullopt;
  Work work{std::string(header->fileSize, '\0'), std::string(header->depthsSize, '\0')};
  for (std::string* part : {&work.file, &work.depths}) stream.read(part->data(), std::ssize(*part));
  if (!stream || ChecksumOf(work) != header->checksum) return std::nullopt;
  std::filesystem::last_write_time(path, std::filesystem::file_time_type::clock::now(), error);  // recently used
  return work;
}

void Attic::Keep(const std::string& key, const Work& work) {
  const std::lock_guard lock(mutex);
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  const auto unfinished = folder / ("unfinished-" + std::to_string(getpid()) + kEnding);
  std::ofstream stream(unfinished, std::ios::binary);
  stream << work.file.size() << ' ' << work.depths.size() << ' ' << ChecksumOf(work) << '\n'
         << work.file << work.depths;
  stream.close();
  if (stream) std::filesystem::rename(unfinished, folder / (key + kEnding), error);
  std::filesystem::remove(unfinished, error);
  MakeRoom();
}

// Deletes the least recently used files first, and all that haven't been used for long: after a change to a course or
// to the painter, nothing asks for the old pictures again. Other files in the folder are left alone.
void Attic::MakeRoom() {
  constexpr std::chrono::days kLongestUnused{30};
  struct Kept {
    std::filesystem::file_time_type used;
    std::uintmax_t size;
    std::filesystem::path path;
  };
  std::vector<Kept> all;
  std::error_code error, vanished;
  for (std::filesystem::directory_iterator file(folder, error), end; !error && file != end; file.increment(error)) {
    if (file->path().extension() != kEnding) continue;
    const Kept kept{file->last_write_time(vanished), file->file_size(vanished), file->path()};
    if (!vanished) all.push_back(kept);
  }
  std::ranges::sort(all, std::greater{}, &Kept::used);
  const auto oldest = std::filesystem::file_time_type::clock::now() - kLongestUnused;
  std::uintmax_t total = 0;
  for (const Kept& kept : all) {
    total += kept.size;
    const bool isDue = total > mostBytes || kept.used < oldest;
    if (isDue && IsKeptWork(kept.path, kept.size)) std::filesystem::remove(kept.path, error);
  }
}

}  // namespace localserver
