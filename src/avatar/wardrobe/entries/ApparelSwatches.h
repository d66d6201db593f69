#pragma once
#include "avatar/wardrobe/entries/ApparelEquipmentVariationEntry.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/ClickListener.h"

// The colours of a piece side by side, and the name of one of them.
class ApparelSwatches : public TemplateParts {
 public:
  void AttachTo(ClickListener& clicks) const;
  void Refresh();  // after an upgrade, which may unlock a colour

 protected:
  using Swatch = ApparelEquipmentVariationEntry;

  void CreateSwatches(const ApparelItem& shown);

  Part<Label> colorName{this, "colorName"};
  ApparelItem item;
  std::vector<Ref<Swatch>> allSwatches;

 private:
  Part<GameObject> swatchPrefab{this, "swatchPrefab"}, swatchRow{this, "swatchRow"};
};

// The row of styles on the wardrobe's card.
class ApparelEquipmentGearStylesEntry final : public ApparelSwatches {
 public:
  void Init(const ApparelItem& shown);
  void SetColorVariation(const std::string& code);
  bool RefreshStatus();  // true: the marked colour is worn
  const std::string& MarkedVariation() const { return markedVariation; }

 private:
  void ResetHighlight(const std::string& code);
  std::string ChooseMarked() const;

  std::string selectedCodeVariation;  // the player's choice, or empty
  std::string markedVariation;
};

// The colour picker of a piece that is worn.
class ApparelEquipmentColorPalette final : public ApparelSwatches {
 public:
  Part<Button> backButton{this, "paletteBackButton"};

  void Init(const ApparelItem& shown);
  void SetDescription(const std::string& text) { colorName->SetText(text); }
  Ref<ClickListener> CreateClickListener() const;
  Routine FadeOn();
  Routine FadeOff();

 private:
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fadeOnTweenGroup{this, "fadeOnTweenGroup", 10}, fadeOffTweenGroup{this, "fadeOffTweenGroup", -10};
};
