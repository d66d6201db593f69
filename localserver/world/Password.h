#pragma once
#include <string>

// What opens an account. Files get only its salted digest, which takes its time and is made when one first asks for it.
class Password {
 public:
  Password() = default;
  explicit Password(std::string clear) : clear(std::move(clear)) {}
  static Password FromStored(std::string stored);

  bool IsNone() const { return clear.empty() && stored.empty(); }
  bool Is(const std::string& attempt) const;
  const std::string& Stored() const;  // "SALT:DIGEST", or empty

 private:
  std::string clear;
  mutable std::string stored;
};

std::string Digest(const std::string& key);  // of a key that is too long to be guessed, in hexadecimal
