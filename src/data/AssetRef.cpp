/*
 * Reads an asset reference from the child element whose name tells its kind.
 */
#include "data/AssetRef.h"

#include "engine/data/XmlFields.h"

void AssetRef::Fields(XmlFields& f) {
  static constexpr std::pair<const char*, Kind> kinds[] = {
      {"webRef", Kind::Web},
      {"shaderRef", Kind::Shader},
      {"nullRef", Kind::Null},
      {"assetBundleRef", Kind::AssetBundle},
      {"resourceBundleRef", Kind::ResourceBundle},
      {"resourceRef", Kind::Resource},
  };
  // The order of this table decides, not that of the file, if there are several such children.
  // Without one, the reference keeps its values.
  for (const auto& [element, elementKind] : kinds) {
    if (XmlFields child = f.FirstChild(element)) {
      kind = elementKind;
      child.Attribute("path", path);
      child.Attribute("name", name);
      return;
    }
  }
}
