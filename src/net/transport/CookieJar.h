#pragma once
#include <optional>
#include <string>
#include <utility>
#include <vector>

// The cookies that one transport sends: "name=value" pieces as a reply set them, in the order they were stored.
class CookieJar {
 public:
  void Add(const std::string& name, std::string piece);
  void Remove(const std::string& name);
  void Clear() { cookies.clear(); }
  std::optional<std::string> Get(const std::string& name) const;
  std::string Header() const;

 private:
  std::vector<std::pair<std::string, std::string>> cookies;
};
