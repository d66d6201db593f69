#include "http/Http.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <openssl/evp.h>

namespace localserver {

std::string Request::Header(const std::string& lowerCaseName) const {
  const auto found = headers.find(lowerCaseName);
  return found == headers.end() ? std::string() : found->second;
}

std::string Md5Text(const std::string& body) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  EVP_Digest(body.data(), body.size(), digest, &size, EVP_md5(), nullptr);
  char text[2 * EVP_MAX_MD_SIZE];
  return {text, static_cast<std::size_t>(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text), digest, size))};
}

Reply TextReply(std::string body) { return {.body = std::move(body), .type = "text/plain; charset=utf-8"}; }

Reply StatusReply(int status, std::string body) {
  Reply reply = TextReply(std::move(body));
  reply.status = status;
  return reply;
}

std::string PercentDecoded(std::string_view text, bool plusIsBlank) {
  std::string decoded;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '%' && i + 2 < text.size() && std::isxdigit(static_cast<unsigned char>(text[i + 1])) &&
        std::isxdigit(static_cast<unsigned char>(text[i + 2]))) {
      int value = 0;
      std::from_chars(text.data() + i + 1, text.data() + i + 3, value, 16);
      decoded += static_cast<char>(value);
      i += 2;
    } else {
      decoded += text[i] == '+' && plusIsBlank ? ' ' : text[i];
    }
  }
  return decoded;
}

Fields SplitQuery(std::string_view text) {
  Fields fields;
  while (!text.empty()) {
    const auto pair = text.substr(0, text.find('&'));
    text.remove_prefix(std::min(pair.size() + 1, text.size()));
    const auto equals = std::min(pair.find('='), pair.size());
    fields.emplace_back(pair.substr(0, equals), pair.substr(std::min(equals + 1, pair.size())));
  }
  return fields;
}

Fields ParseForm(std::string_view text) {
  Fields fields = SplitQuery(text);
  for (auto& [name, value] : fields) {
    name = PercentDecoded(name);
    value = PercentDecoded(value);
  }
  return fields;
}

std::string Find(const Fields& fields, std::string_view name, std::string fallback) {
  for (const auto& [key, value] : fields) {
    if (key == name) return value;
  }
  return fallback;
}

bool Has(const Fields& fields, std::string_view name) {
  return std::any_of(fields.begin(), fields.end(), [&](const auto& field) { return field.first == name; });
}

}  // namespace localserver
