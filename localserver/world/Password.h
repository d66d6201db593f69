#pragma once
#include <string>

namespace localserver {

// An account's password. Files only contain its salted digest, which is slow and therefore computed on first use.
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

}  // namespace localserver
