#pragma once
#include "core/config/EnvironmentConfig.h"
#include "net/transport/WWWFactory.h"

// While there is one, no transfer that begins finds a connection, or none to the addresses that begin so.
class LostLine {
 public:
  explicit LostLine(const std::string& addresses = "http") {
    WWWFactoryConfig config = EnvironmentConfig::Instance().wwwFactory;
    config.rewrites.insert(config.rewrites.begin(),
                           {.oldPrefix = addresses, .newPrefix = "http://127.0.0.1:1/"});  // where nobody listens
    WWWFactory::Init(config);
  }
  ~LostLine() { WWWFactory::Init(EnvironmentConfig::Instance().wwwFactory); }
  LostLine(const LostLine&) = delete;
  LostLine& operator=(const LostLine&) = delete;
};
