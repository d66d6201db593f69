#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>

// The RC4 stream cipher. Every call starts at the same point of the key stream, so `Crypt` both encrypts and decrypts.
class RC4 {
 public:
  // Non-ASCII characters of the key are replaced by "?".
  explicit RC4(std::string_view key, std::size_t discard = 768);

  std::string Encrypt(std::string_view text) const { return Crypt(Ascii(text)); }  // also replaces non-ASCII characters
  std::string Crypt(std::string_view bytes) const;

 private:
  struct State {
    std::array<std::uint8_t, 256> S;
    std::uint8_t i = 0, j = 0;
    std::uint8_t Next();
  };
  static std::string Ascii(std::string_view text);

  State start;
};
