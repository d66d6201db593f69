#pragma once
#include "clubs/ClubCourses.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"

// A tile for a tee marker or a flag. The first tile of each kind stands for the course's default.
class CT_CourseCustomizationEntry final : public TemplateParts {
 public:
  void Init(const std::optional<CCAsset>& shown, CCAsset::AssetType kind);
  void SetHighlight() { highlightSection->SetActive(true); }
  void RemoveHighlight() { highlightSection->SetActive(false); }

  static std::string FileLocation(const CCAsset& asset);  // of its picture

  std::optional<CCAsset> asset;
  Part<Button> button{this, "button"};

 private:
  void Destroyed() override;

  Part<GameObject> highlightSection{this, "highlightSection"};
  Part<GUIStreamedTexture> icon{this, "icon"};
  Part<GameObject> defaultParent{this, "defaultParent"};
  Part<Label> defaultLabel{this, "defaultLabel"};
};
