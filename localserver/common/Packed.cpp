#include "common/Packed.h"

#include <openssl/evp.h>
#include <vector>
#include <zlib.h>

namespace localserver {

namespace {
constexpr std::size_t kLongest = 10'000'000;
}

std::string Pack(const std::string& text) {
  uLongf size = compressBound(text.size());
  std::vector<Bytef> bytes(size);
  compress(bytes.data(), &size, reinterpret_cast<const Bytef*>(text.data()), text.size());
  std::string packed(4 * ((size + 2) / 3) + 1, '\0');
  packed.resize(static_cast<std::size_t>(
      EVP_EncodeBlock(reinterpret_cast<unsigned char*>(packed.data()), bytes.data(), static_cast<int>(size))));
  return std::to_string(text.size()) + ':' + packed;
}

std::string Unpack(const std::string& packed) {
  const auto colon = packed.find(':');
  uLongf size = std::strtoul(packed.c_str(), nullptr, 10);
  if (colon == packed.npos || size > kLongest) return "";
  std::vector<Bytef> bytes(packed.size());
  const int count = EVP_DecodeBlock(bytes.data(), reinterpret_cast<const unsigned char*>(packed.data()) + colon + 1,
                                    static_cast<int>(packed.size() - colon - 1));
  std::string text(size, '\0');
  const bool isWhole = count > 0 && uncompress(reinterpret_cast<Bytef*>(text.data()), &size, bytes.data(),
                                               static_cast<uLong>(count)) == Z_OK;
  return isWhole ? text : "";
}

}  // namespace localserver
