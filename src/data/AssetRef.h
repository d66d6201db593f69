#pragma once
#include <string>

class XmlFields;

// Source of an asset, as written in definitions: `<asset><assetBundleRef path="Packs/Gold" name="Box"/></asset>`.
struct AssetRef {
  enum class Kind {
    Null,
    Resource,
    Web,  // a picture at the tablet media server
    Shader,
    Bundle,  // packaged if available, otherwise downloaded
    AssetBundle,
    ResourceBundle
  };

  Kind kind = Kind::Null;
  std::string path, name;  // name: object within the bundle; empty for the main object

  bool IsBundle() const { return kind >= Kind::Bundle; }
  void Fields(XmlFields& f);  // `f` is the parent element
  bool operator==(const AssetRef&) const = default;
};

inline AssetRef ResourceRef(std::string path) { return {AssetRef::Kind::Resource, std::move(path), {}}; }
inline AssetRef WebRef(std::string path) { return {AssetRef::Kind::Web, std::move(path), {}}; }
inline AssetRef ShaderRef(std::string name) { return {AssetRef::Kind::Shader, {}, std::move(name)}; }
inline AssetRef BundleRef(std::string path, std::string name = {}) {
  return {AssetRef::Kind::Bundle, std::move(path), std::move(name)};
}
inline AssetRef AssetBundleRef(std::string path, std::string name = {}) {
  return {AssetRef::Kind::AssetBundle, std::move(path), std::move(name)};
}
inline AssetRef ResourceBundleRef(std::string path, std::string name = {}) {
  return {AssetRef::Kind::ResourceBundle, std::move(path), std::move(name)};
}
