#pragma once
#include "avatar/ApparelItem.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "engine/data/Enumeration.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

class ApparelInventoryItemEnttry;

// Marks a button that equips or upgrades the piece of a tile.
class ApparelSelector final : public TemplateParts {
 public:
  NESTED_ENUM(Action, Equip, Upgrade)

  Weak<ApparelInventoryItemEnttry> entry;

  Action SelectorAction() const { return FindEnum<Action>(*action).value_or(Action::Equip); }

 private:
  Value<std::string> action{this, "action", "Equip"};
};

// Marks a button that opens the card of a piece.
struct ApparelSpecSelector final : Component {
  ApparelItem item;
};

// Marks the choice of one body part's apparel. Nothing in the game uses it yet.
struct ApparelInventorySelection final : TemplateParts {
  Part<Sprite> brand{this, "brand", Optional};
  Part<TextureWidget> itemTexture{this, "itemTexture", Optional};
  AvatarCustomizationConfig::BodyPart bodyPart{};

  void Init(AvatarCustomizationConfig::BodyPart part) { bodyPart = part; }
};
