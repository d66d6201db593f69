#pragma once
#include <cstdint>
#include <string>
#include <vector>

class XmlFields;

// Settings for web requests: credentials for protected hosts, and URL prefixes to replace.
struct WWWFactoryConfig {
  struct Authorization {
    std::string host, protocol, realm, user, password;
    std::int32_t port = 0;
    void Fields(XmlFields& f);
  };
  struct Rewrite {
    std::string oldPrefix, newPrefix;
    bool ignoreCase = false;
    void Fields(XmlFields& f);
  };
  static std::string Resolve(const std::vector<Rewrite>& rewrites, const std::string& url);  // uses the first match

  std::vector<Authorization> authorizations;
  std::vector<Rewrite> rewrites;
  void Fields(XmlFields& f);
};
