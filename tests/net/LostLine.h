#pragma once
#include "core/config/EnvironmentConfig.h"
#include "net/transport/WWWFactory.h"

// While this object exists, new transfers to URLs with the given prefix find no connection.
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
