#pragma once
#include <cstdint>
#include <string>
#include <vector>

class XmlFields;

// How web requests find their hosts: credentials for protected ones, and addresses that others take the place of.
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
  static std::string Resolve(const std::vector<Rewrite>& rewrites, const std::string& url);  // by the first that fits

  std::vector<Authorization> authorizations;
  std::vector<Rewrite> rewrites;
  void Fields(XmlFields& f);
};
