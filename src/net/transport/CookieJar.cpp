#include "net/transport/CookieJar.h"

#include <algorithm>

void CookieJar::Add(const std::string& name, std::string piece) {
  const auto found = std::find_if(cookies.begin(), cookies.end(), [&](const auto& one) { return one.first == name; });
  if (found == cookies.end()) {
    cookies.emplace_back(name, std::move(piece));
  } else {
    found->second = std::move(piece);
  }
}
void CookieJar::Remove(const std::string& name) {
  std::erase_if(cookies, [&](const auto& one) { return one.first == name; });
}
std::optional<std::string> CookieJar::Get(const std::string& name) const {
  for (const auto& cookie : cookies) {
    if (cookie.first == name) return cookie.second;
  }
  return {};
}
std::string CookieJar::Header() const {
  std::string header;
  for (const auto& [name, piece] : cookies) header += (header.empty() ? "" : ";") + piece;
  return header;
}
