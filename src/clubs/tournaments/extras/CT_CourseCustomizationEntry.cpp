/*
 * Fills one tile with an asset or the course's default, and tells where an asset's picture lies.
 * The load that Init starts is tied to the tile, so Destroyed removes it from the loader.
 */
#include "clubs/tournaments/extras/CT_CourseCustomizationEntry.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/files/Bundle.h"

using AssetType = CCAsset::AssetType;

// Cuts off the two-character prefix: "F_Sunset" as a flag gives ".../flags/Sunset_Flag" plus the
// ending. The folder follows the type, not the prefix. Codes of two characters or fewer give an
// empty name.
std::string CT_CourseCustomizationEntry::FileLocation(const CCAsset& asset) {
  constexpr std::size_t kindLength = 2;  // "M_Round", "F_Sunset"
  const std::string name = asset.code.size() > kindLength ? asset.code.substr(kindLength) : "";
  const std::string ending(Bundle::ending);
  if (asset.type == AssetType::Marker) return "assets/sprites/teemarkers/" + name + ending;
  return "assets/sprites/flags/" + name + "_Flag" + ending;
}

void CT_CourseCustomizationEntry::Init(const std::optional<CCAsset>& shown, AssetType kind) {
  asset = shown;
  button->gameObject->name = asset ? asset->code : "Default";
  defaultParent->SetActive(!asset);
  icon->gameObject->SetActive(asset.has_value());
  defaultLabel->SetText(
      StringTable::GetExpandedString(kind == AssetType::Marker ? "CourseSelection.Tees" : "Generic.Flags"));
  RemoveHighlight();
  if (asset) ImageLoader::Load(this, MediaProvider::GetTabletMediaBundleUrl(FileLocation(*asset)), icon);
}
void CT_CourseCustomizationEntry::Destroyed() { ImageLoader::Remove(this); }
