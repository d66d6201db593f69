#include "engine/web/WebCache.h"

#include <algorithm>
#include <fstream>
#include <limits>
#include <vector>
#include <zlib.h>

#include "engine/data/Conversion.h"
#include "engine/data/Digest.h"
#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"

namespace fs = std::filesystem;

namespace WebCache {
namespace {
struct State {
  fs::path folder;
  std::uint64_t size = 0;  // of all files
  std::uint64_t most = std::numeric_limits<std::uint64_t>::max(), rest = most;
};
ProcessWide<State> state;

// A hash, so that an address can't lead out of the folder.
fs::path PathOf(const std::string& url) { return state->folder / ToHex(Md5(url)); }

std::int64_t Now() { return Clock::UtcTicks() / 10'000'000; }  // seconds

std::string ValueOf(const WebHeaders& headers, const char* name) {
  const auto found = headers.find(name);
  return found == headers.end() ? "" : found->second;
}

// Returns how many seconds a copy is fresh, or nullopt if nothing may be cached.
std::optional<std::int64_t> FindLifetime(const WebHeaders& headers) {
  if (headers.contains("SET-COOKIE")) return {};
  std::int64_t lifetime = 0;
  for (const std::string& item : Split(ToLower(ValueOf(headers, "CACHE-CONTROL")), ",")) {
    const std::string_view rule = Trim(item);
    if (rule == "no-store") return {};
    if (rule.starts_with("max-age=")) ReadText(std::string(rule.substr(8)), lifetime);
    if (rule == "no-cache") {
      lifetime = 0;
      break;
    }
  }
  if (lifetime <= 0 && !headers.contains("ETAG")) return {};
  return std::clamp<std::int64_t>(lifetime, 0, 366 * 86400);
}

std::string ChecksumOf(std::string_view bytes) {
  const auto* data = reinterpret_cast<const unsigned char*>(bytes.data());
  return std::to_string(crc32_z(crc32_z(0, nullptr, 0), data, bytes.size()));
}

std::string ReadFile(const fs::path& path) {
  std::ifstream in(path, std::ios::binary | std::ios::ate);
  std::string bytes(in ? std::size_t(in.tellg()) : 0, '\0');
  in.seekg(0);
  in.read(bytes.data(), std::streamsize(bytes.size()));
  if (!in) bytes.clear();
  return bytes;
}
std::string_view TakeLine(std::string_view& text) {
  const std::string_view line = text.substr(0, text.find('\n'));
  text.remove_prefix(std::min(line.size() + 1, text.size()));
  return line;
}

void RemoveFile(const fs::path& path) {
  std::error_code none;
  const auto size = fs::file_size(path, none);
  if (!none && fs::remove(path, none)) state->size -= std::min<std::uint64_t>(size, state->size);
}

void MakeRoom() {
  if (state->size <= state->most) return;
  std::vector<std::pair<fs::file_time_type, fs::path>> files;
  std::error_code none;
  for (const auto& file : fs::directory_iterator(state->folder, none)) {
    files.emplace_back(file.last_write_time(none), file.path());
  }
  std::ranges::sort(files);
  for (const auto& [lastUse, path] : files) {
    if (state->size <= state->rest) return;
    RemoveFile(path);
  }
}
}  // namespace

void Open(const fs::path& folder) {
  std::error_code fault;
  fs::create_directories(folder, fault);
  if (!fault) fs::permissions(folder, fs::perms::owner_all, fault);  // only the owner may look into it
  if (fault) return;
  state->folder = folder;
  state->size = 0;
  for (const auto& file : fs::directory_iterator(folder, fault)) {
    const auto size = file.file_size(fault);
    if (!fault) state->size += size;
  }
}

void SetLimits(std::uint64_t most, std::uint64_t rest) {
  state->most = most;
  state->rest = std::min(most, rest);
  if (!state->folder.empty()) MakeRoom();
}

// A file is a checksum, then the address, the time until which the copy is fresh, the headers, an empty line, the body.
std::optional<Copy> Find(const std::string& url) {
  if (state->folder.empty()) return {};
  const fs::path path = PathOf(url);
  std::string file = ReadFile(path);
  std::string_view rest = file;
  if (rest.empty()) return {};
  const std::string_view checksum = TakeLine(rest);
  if (checksum != ChecksumOf(rest) || TakeLine(rest) != url) {
    RemoveFile(path);
    return {};
  }
  Copy copy;
  std::int64_t end = 0;
  copy.isFresh = ReadText(std::string(TakeLine(rest)), end) && Now() < end;
  for (std::string_view line; !(line = TakeLine(rest)).empty();) {
    const auto colon = line.find(':');
    copy.headers.emplace(line.substr(0, colon), line.substr(colon + 1));
  }
  copy.body = std::move(file.erase(0, file.size() - rest.size()));
  std::error_code none;
  fs::last_write_time(path, fs::file_time_type::clock::now(), none);
  return copy;
}

void Keep(const std::string& url, const WebHeaders& headers, const std::string& body) {
  if (state->folder.empty()) return;
  Remove(url);
  const auto lifetime = FindLifetime(headers);
  if (!lifetime || body.size() > state->rest) return;
  std::string content = url + '\n' + std::to_string(Now() + *lifetime) + '\n';
  for (const auto& [name, value] : headers) content += name + ':' + value + '\n';
  content.reserve(content.size() + 1 + body.size());
  content.append("\n").append(body);
  const std::string checksum = ChecksumOf(content) + '\n';

  const fs::path path = PathOf(url), next = path.string() + ".new";
  std::error_code fault;
  std::ofstream out(next, std::ios::binary);
  out << checksum << content;
  out.close();
  if (out) fs::rename(next, path, fault);
  if (!out || fault) {
    fs::remove(next, fault);
    return;
  }
  state->size += checksum.size() + content.size();
  MakeRoom();
}

void Remove(const std::string& url) {
  if (!state->folder.empty()) RemoveFile(PathOf(url));
}
}  // namespace WebCache
