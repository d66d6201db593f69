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

std::string HexToBytes(std::string_view text) {
  const auto value = [](char c) {
    return c >= '0' && c <= '9'   ? c - '0'
           : c >= 'a' && c <= 'f' ? c - 'a' + 10
           : c >= 'A' && c <= 'F' ? c - 'A' + 10
                                  : -1;
  };
  std::string bytes;
  if (text.size() % 2 != 0) return bytes;
  for (std::size_t i = 0; i < text.size(); i += 2) {
    const int high = value(text[i]), low = value(text[i + 1]);
    if (high < 0 || low < 0) return {};
    bytes += char(high << 4 | low);
  }
  return bytes;
}

std::string Base64Encode(std::string_view bytes) {
  std::string text(4 * ((bytes.size() + 2) / 3), '\0');
  EVP_EncodeBlock(Raw(text), Raw(bytes), int(bytes.size()));
  return text;
}

std::optional<std::string> Base64Decode(std::string_view text) {
  const std::size_t padding = text.size() - std::min(text.find('='), text.size());
  const bool isPadded =
      padding <= 2 && text.substr(text.size() - padding) == std::string_view("==").substr(2 - padding);
  std::string bytes(3 * (text.size() / 4), '\0');
  if (text.size() % 4 != 0 || !isPadded ||
      EVP_DecodeBlock(Raw(bytes), Raw(text), int(text.size())) != int(bytes.size())) {
    return std::nullopt;
  }
  bytes.resize(bytes.size() - padding);
  return bytes;
}
