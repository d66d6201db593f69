#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct ClubDef;

// The club in hand on the shot set-up panel, and how far it reaches.
class ClubDisplay final : public TemplateParts {
 public:
  void ShowClub(const ClubDef& club);
  void ShowDistance(float feet, const std::string& unit);
  void HideDistance();

 private:
  Part<GUIStreamedTexture> clubSprite{this, "clubSprite"};
  Part<TextureWidget> clubLogo{this, "clubLogo"};
  Part<Label> clubNumberLabel{this, "clubNumberLabel", Optional}, clubTypeLabel{this, "clubTypeLabel", Optional};
  Part<Label> distanceLabel{this, "distanceLabel"}, distanceUnitLabel{this, "distanceUnitLabel"};
};
