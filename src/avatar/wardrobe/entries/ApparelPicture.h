#pragma once
#include "avatar/ApparelItem.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

class Texture;
struct WearableDef;

// The picture of a piece of apparel in tiles and rows, with its brand logo and rarity colour.
class ApparelPicture final : public TemplateParts {
 public:
  // Returns what the owner's avatar wears for this piece and level, or null if there is no asset.
  static const WearableDef* FindWearable(const ApparelItem& item, const Player& owner);

  void Init(const ApparelItem& item, const Player& owner);  // everything but the picture itself
  void Show(const std::string& assetId);                    // the picture of one variation

  bool IsDefaultItem() const { return isDefaultItem; }  // worn when nothing is chosen for the slot
  bool HasNoAsset() const { return hasNoAsset; }        // nothing to see, as for "no hat"

 private:
  void Destroyed() override;
  void OnPicture(const std::string& url, Texture* texture);

  Part<TextureWidget> itemTexture{this, "itemTexture"};
  Part<TextureWidget> brandTexture{this, "brandTexture", Optional};
  Part<Sprite> itemRarity{this, "itemRarity"};
  Part<GameObject> noAssetOption{this, "noAssetOption"}, loader{this, "loader"};

  std::string genderSuffix, wantedUrl;
  bool isDefaultItem = false, hasNoAsset = false;
};
