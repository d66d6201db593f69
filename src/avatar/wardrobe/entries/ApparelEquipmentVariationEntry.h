#pragma once
#include "avatar/ApparelItem.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"

// A swatch for one colour of a piece, locked until the piece reaches the required level.
class ApparelEquipmentVariationEntry final : public TemplateParts {
 public:
  std::string variationCode;  // asset id

  void Init(const ApparelItem& item, const std::string& code, std::int32_t unlockPosition);
  void RefreshLockedState(const ApparelItem& item);
  void Highlight() { toggle->Set(true); }
  bool IsUnlocked() const { return isUnlocked; }
  std::string VariationDescription() const;

 private:
  void Destroyed() override;

  Part<Toggle> toggle{this, "toggle"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<TextureWidget> texture{this, "texture"};
  Part<GameObject> lockedObject{this, "lockedObject"};

  std::int32_t itemLevel = 0;
  bool isUnlocked = false;
};

// A plainer swatch, without a level. Nothing in the game uses it yet.
class ApparelEquipmentColorChipEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Wardrobe/ColorChip";

  std::string colorCode;

  void Init(const std::string& code) { colorCode = code; }
  void SetLocked() { lockedSection->SetActive(true); }
  void Unlock() { lockedSection->SetActive(false); }
  void Highlight() { highlight->SetActive(true); }
  void RemoveHighlight() { highlight->SetActive(false); }

 private:
  Part<GameObject> lockedSection{this, "lockedSection"}, highlight{this, "highlight"};
};
