#pragma once
#include <optional>
#include <string>

#include "engine/data/XmlFields.h"

// Where a definition says that an asset comes from: exactly one of these.
struct AssetWrapper {
  struct AssetRef {
    std::string path, name;  // the name within a bundle; without one its main object
    void Fields(XmlFields& f) {
      f.Attribute("path", path);
      f.Attribute("name", name);
    }
  };
  std::optional<AssetRef> webRef, assetBundleRef, resourceRef;
  void Fields(XmlFields& f) {
    f.Element("webRef", webRef);
    f.Element("assetBundleRef", assetBundleRef);
    f.Element("resourceRef", resourceRef);
  }
};
