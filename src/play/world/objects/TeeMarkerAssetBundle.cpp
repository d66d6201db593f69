/*
 * Reads the XML index of a bundle of pictures and hands out single pictures with their areas.
 * `Create` parses the index while it still owns the bundle, then moves both into the new object.
 * `Load` needs an index entry and a texture that share one id.
 */
#include "play/world/objects/TeeMarkerAssetBundle.h"

#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"
#include "engine/draw/Texture.h"
#include "services/ErrorTrackingManager.h"

void TeeMarkerAssetBundle::TeeMarkerAssetConfig::Fields(XmlFields& f) { f.List(nullptr, "teeMarker", teeMarkers); }
void TeeMarkerAssetBundle::TeeMarkerAssetDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("x", x);
  f.Attribute("y", y);
  f.Attribute("width", width);
  f.Attribute("height", height);
}

// The index text belongs to `bundle`, so it has to be parsed before the bundle is moved away. Each
// refusal leaves a breadcrumb with its reason.
std::unique_ptr<TeeMarkerAssetBundle> TeeMarkerAssetBundle::Create(const std::string& id, Bundle bundle) {
  const auto refuse = [](const std::string& why) {
    ErrorTrackingManager::LeaveBreadcrumb("TeeMarkerAssetBundle.Create -- AssetBundle.Unload() -- " + why);
    return nullptr;
  };
  const Bundle::Object* index = bundle.Find("teeMarkers", Resources::Kind::Text);
  if (!index) return refuse("no xml");
  try {
    auto config = ParseXml<TeeMarkerAssetConfig>(index->content);
    return std::make_unique<TeeMarkerAssetBundle>(id, std::move(bundle), std::move(config));
  } catch (const XmlParseException&) {
    return refuse("parse xml error");
  }
}

TeeMarkerAssetBundle::TeeMarkerAssetBundle(std::string id, Bundle bundle, TeeMarkerAssetConfig config)
    : id(std::move(id)), pictures(std::make_shared<const Bundle>(std::move(bundle))), config(std::move(config)) {}

// Empty if the index lacks the id or the texture can't be loaded, so that a caller can try another
// id.
std::optional<TeeMarkerAsset> TeeMarkerAssetBundle::Load(const std::string& pictureId) {
  const TeeMarkerAssetDef* def = FindFirst(config.teeMarkers, &TeeMarkerAssetDef::id, pictureId);
  const Ref<Texture> texture = def ? pictures.LoadTexture(pictureId) : nullptr;
  if (!texture) return {};
  return TeeMarkerAsset{texture, Rect::FromSize({def->x, def->y}, {def->width, def->height})};
}
