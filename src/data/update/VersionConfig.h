#pragma once
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"

class XmlFields;

// The client version that the servers require.
struct VersionConfig {
  static constexpr const char* XmlName = "versionConfig";

  NESTED_ENUM(UpdateType, None, Optional, Mandatory)
  struct AppStoreUpdateUrl {
    std::string name, url;
    void Fields(XmlFields& f);
  };
  UpdateType updateType = UpdateType::None;
  std::string appStoreUpdateUrl;
  std::string epoch;  // the client must restart when this changes
  std::vector<AppStoreUpdateUrl> appStoreUpdateUrlList;
  void Fields(XmlFields& f);

  std::string GetAppStoreUpdateUrl(std::string_view store) const;
};
