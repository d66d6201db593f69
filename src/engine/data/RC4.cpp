#include "engine/data/RC4.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>
#include <utility>

#include "engine/data/Utf8.h"

RC4::RC4(std::string_view text, std::size_t discard) {
  const std::string key = Ascii(text);
  if (key.empty()) throw std::invalid_argument("RC4 needs a key");
  std::iota(start.S.begin(), start.S.end(), std::uint8_t(0));
  std::uint8_t j = 0;
  for (std::size_t i = 0; i < start.S.size(); ++i) {
    j = std::uint8_t(j + start.S[i] + std::uint8_t(key[i % key.size()]));
    std::swap(start.S[i], start.S[j]);
  }
  while (discard-- > 0) start.Next();
}

std::uint8_t RC4::State::Next() {
  j = std::uint8_t(j + S[++i]);
  std::swap(S[i], S[j]);
  return S[std::uint8_t(S[i] + S[j])];
}

std::string RC4::Crypt(std::string_view bytes) const {
  State state = start;
  std::string result(bytes);
  for (char& c : result) c = char(c ^ state.Next());
  return result;
}

std::string RC4::Ascii(std::string_view text) {
  std::string ascii;
  for (const char32_t c : FromUtf8(text)) ascii += c < 0x80 ? char(c) : '?';
  return ascii;
}
