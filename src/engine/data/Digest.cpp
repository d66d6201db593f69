#include "engine/data/Digest.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <stdexcept>

static const unsigned char* Raw(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
static unsigned char* Raw(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

std::string Md5(std::string_view bytes) {
  std::string digest(16, '\0');
  if (!EVP_Digest(bytes.data(), bytes.size(), Raw(digest), nullptr, EVP_md5(), nullptr)) {
    throw std::runtime_error("this system has no MD5");
  }
  return digest;
}

std::string HmacMd5(std::string_view key, std::string_view bytes) {
  std::string digest(16, '\0');
  if (!HMAC(EVP_md5(), key.data(), int(key.size()), Raw(bytes), bytes.size(), Raw(digest), nullptr)) {
    throw std::runtime_error("this system has no MD5");
  }
  return digest;
}

std::string ToHex(std::string_view bytes) {
  std::string text;
  for (const char c : bytes) {
    const auto byte = static_cast<unsigned char>(c);
    text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
  }
  return text;
}

std::string Base64Encode(std::string_view bytes) {
  std::string text(4 * ((bytes.size() + 2) / 3), '\0');
  EVP_EncodeBlock(Raw(text), Raw(bytes), int(bytes.size()));
  return text;
}

std::optional<std::string> Base64Decode(std::string_view text) {
  std::string bytes(3 * (text.size() / 4), '\0');
  if (text.size() % 4 != 0 || EVP_DecodeBlock(Raw(bytes), Raw(text), int(text.size())) != int(bytes.size())) return {};
  bytes.resize(bytes.size() - (text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0));
  return bytes;
}
