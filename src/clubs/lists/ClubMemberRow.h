#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct CountryClubMemberData;

// A member's row in lists to choose a member from.
class ClubMemberRow : public TemplateParts {
 public:
  void Init(const CountryClubMemberData& member);

 private:
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> lastPlayedDateLabel{this, "lastPlayedDateLabel"};
  Part<Label> expEarnedLabel{this, "expEarnedLabel"};
  Part<Sprite> titleSprite{this, "titleSprite"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<TextureWidget> playerTexture{this, "playerTexture"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
};
