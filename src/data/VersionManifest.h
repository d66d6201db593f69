#pragma once
#include <optional>

#include "engine/data/XmlFields.h"

// Versions of the files on a media server, and how URLs request them
struct VersionManifest {
  static constexpr const char* XmlName = "manifest";

  struct File {
    std::string url;  // prefix of paths, in lower case
    std::string version;
    void Fields(XmlFields& f);
  };
  enum class Mode { Query, Path } mode = Mode::Query;
  std::string pathPrefix;
  std::vector<File> files;
  void Fields(XmlFields& f);

  std::optional<std::string> GetVersion(const std::string& url) const;  // uses the longest matching prefix
  std::string GetVersionUrl(const std::string& url) const;
};
