#pragma once
#include <cstddef>
#include <stdexcept>
#include <string>
#include <string_view>

class InflateException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Throws InflateException if the data is damaged, incomplete or larger than `most`.
std::string Inflate(std::string_view data, std::size_t most);
// Returns at most the first `most` bytes. Throws InflateException if the data is damaged or incomplete.
std::string InflateUpTo(std::string_view data, std::size_t most);
std::string Deflate(std::string_view bytes);
