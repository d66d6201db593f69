#pragma once
#include <optional>

#include "engine/data/XmlFields.h"

// Which version of each file a media server has, and how an address asks for it.
struct VersionManifest {
  static constexpr const char* XmlName = "manifest";

  struct File {
    std::string url;  // the beginning of paths, in lower case
    std::string version;
    void Fields(XmlFields& f);
  };
  enum class Mode { Query, Path } mode = Mode::Query;
  std::string pathPrefix;
  std::vector<File> files;
  void Fields(XmlFields& f);

  std::optional<std::string> GetVersion(const std::string& url) const;  // that of the longest beginning
  std::string GetVersionUrl(const std::string& url) const;
};
