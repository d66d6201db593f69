#pragma once
#include <cstddef>
#include <stdexcept>
#include <string>
#include <string_view>

class InflateException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// A zlib stream with its checksum. Damaged, cut, or larger than the caller allows: InflateException.
std::string Inflate(std::string_view data, std::size_t most);
// The first `most` bytes of one, or as many as it has before it ends. Damaged or cut: InflateException.
std::string InflateUpTo(std::string_view data, std::size_t most);
std::string Deflate(std::string_view bytes);
