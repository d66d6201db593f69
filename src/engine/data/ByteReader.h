#pragma once
#include <algorithm>
#include <bit>
#include <stdexcept>
#include <string>
#include <string_view>

class EndOfDataException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Reads bytes and big-endian numbers from the front of a buffer. Throws instead of reading past the end.
class ByteReader {
 public:
  explicit ByteReader(std::string_view bytes) : all(bytes) {}

  template <class T>
  T ReadBe() {
    char bytes[sizeof(T)];
    std::ranges::reverse_copy(Take(sizeof bytes), bytes);
    return std::bit_cast<T>(bytes);
  }
  std::string_view Take(std::size_t count) {
    if (count > Left()) {
      throw EndOfDataException("Expected " + std::to_string(count) + " bytes but only read " + std::to_string(Left()) +
                               " bytes.");
    }
    at += count;
    return all.substr(at - count, count);
  }

  std::size_t Position() const { return at; }
  std::size_t Left() const { return all.size() - at; }

 private:
  std::string_view all;
  std::size_t at = 0;
};
