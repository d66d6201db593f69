#pragma once
#include "avatar/ApparelItem.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

class Texture;
struct WearableDef;

// How every tile and row shows a piece of apparel: its picture, its maker's logo and the tint of its rarity.
class ApparelPicture final : public TemplateParts {
 public:
  // What the piece is on its owner's figure, at its level. Absent when no level brings a look.
  static const WearableDef* FindWearable(const ApparelItem& item, const Player& owner);

  void Init(const ApparelItem& item, const Player& owner);  // all but the picture itself
  void Show(const std::string& assetId);                    // one of its looks

  bool IsDefaultItem() const { return isDefaultItem; }  // what a figure wears when it is given nothing
  bool HasNoAsset() const { return hasNoAsset; }        // there is nothing to see of it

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
