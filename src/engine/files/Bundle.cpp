/*
 * Walks a tar archive in memory from one 512-byte header to the next and copies each regular file
 * into the list of objects. A header is used only if its checksum matches and its content fits
 * into the remaining bytes. A block of zeros ends the walk with success; running out of bytes
 * before one gives an empty result.
 */
#include "engine/files/Bundle.h"

#include <algorithm>
#include <filesystem>

// The fields of a tar header that matter here.
static constexpr std::size_t block = 512;
struct Field {
  std::size_t start, length;
};
static constexpr Field nameField{0, 100}, sizeField{124, 12}, sumField{148, 8}, prefixField{345, 155};
static constexpr std::size_t typeAt = 156;

static std::string_view Text(std::string_view header, Field field) {
  const std::string_view text = header.substr(field.start, field.length);
  return text.substr(0, text.find('\0'));
}
// Skips leading spaces and stops at the next space or zero byte. "0000644" gives 6 * 64 + 4 * 8 +
// 4 = 420; a blank field or a digit above 7 gives nothing.
static std::optional<std::size_t> Octal(std::string_view header, Field field) {
  std::string_view text = Text(header, field);
  // In a blank field the search returns npos, and `substr` would throw without the limit.
  text = text.substr(std::min(text.find_first_not_of(' '), text.size()));
  text = text.substr(0, text.find(' '));
  std::size_t number = 0;
  for (const char digit : text) {
    if (digit < '0' || digit > '7') return {};
    number = number * 8 + std::size_t(digit - '0');
  }
  return text.empty() ? std::nullopt : std::optional(number);
}
static std::size_t SumOf(std::string_view header) {
  std::size_t sum = 0;
  for (std::size_t i = 0; i < block; ++i) {
    const bool isSum = i >= sumField.start && i < sumField.start + sumField.length;  // the sum itself counts as spaces
    // Where `char` is signed, a byte above 127 would lower the sum without the cast.
    sum += isSum ? ' ' : static_cast<unsigned char>(header[i]);
  }
  return sum;
}

std::optional<Bundle> Bundle::Open(std::string_view bytes) {
  Bundle bundle;
  while (bytes.size() >= block) {
    const std::string_view header = bytes.substr(0, block);
    if (header.find_first_not_of('\0') == header.npos) return bundle;  // end of the archive
    const auto size = Octal(header, sizeField);
    // The loop guarantees a whole header, so the subtraction can't wrap around.
    if (!size || Octal(header, sumField) != SumOf(header) || *size > bytes.size() - block) return {};
    const bool isFile = header[typeAt] == '0' || header[typeAt] == '\0';
    if (isFile) {
      std::filesystem::path path(Text(header, prefixField));
      path /= Text(header, nameField);
      bundle.objects.push_back({path.stem(), path.extension(), std::string(bytes.substr(block, *size))});
    }
    // Content is padded to whole blocks: 0 bytes advance by 512, 1 byte by 1024 and 513 bytes by
    // 1536.
    const std::size_t whole = block + (*size + block - 1) / block * block;
    bytes.remove_prefix(std::min(whole, bytes.size()));
  }
  return {};
}
// Checks the list first: most bundles are downloaded, and `FindBytes` would log each one that isn't packaged.
std::optional<Bundle> Bundle::FindPackaged(std::string_view path) {
  // The list holds paths without their ending, so `path` must be given in the same form.
  const auto packaged = Resources::List(std::filesystem::path(path).parent_path().string(), Resources::Kind::Bundle);
  if (std::ranges::find(packaged, path) == packaged.end()) return {};
  const auto bytes = Resources::FindBytes(path, Resources::Kind::Bundle);
  return bytes ? Open(*bytes) : std::nullopt;
}

// The first match in archive order wins. The pointer leads into this bundle's own list.
const Bundle::Object* Bundle::Find(std::string_view name, Resources::Kind kind) const {
  for (const Object& object : objects) {
    if (object.name == name && Resources::IsOfKind(object.ending, kind)) return &object;
  }
  return nullptr;
}
