/*
 * Declares the featured area, whose buttons are public so that the home panel can attach them to
 * its click listener.
 */
#pragma once
#include "core/terms/TournamentEnums.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "tournaments/lists/TournamentIcons.h"

// A forward declaration is enough, as the promotion is only passed by reference.
struct PromoAsset;

// The featured tournament of the home screen, with its total prizes.
class FeaturedTournament final : public TemplateParts {
 public:
  // Identifies the promotion, not the tournament; the tournament's key is the promotion's target,
  // which is not kept here.
  std::string id;  // of the promotion

  void Init(const PromoAsset& promo);
  // Changes only the button's text, so it can be called again when the status changes.
  void SetTournamentStatus(PlayerTournamentStatus status);

  Part<Button> learnMoreButton{this, "learnMoreButton"};
  Part<Button> playNowSignUpButton{this, "playNowSignUpButton"};

 private:
  Part<TextureWidget> tournamentTexture{this, "tournamentTexture"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<GameObject> endDateSection{this, "endDateSection"};
  Part<Label> endDateLabel{this, "endDateLabel"};
  Part<Label> typeLabel{this, "typeLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<GameObject> feeCoin{this, "feeCoin"};
  Part<Label> payoutLabel{this, "payoutLabel"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<TournamentIcons> icons{this, "icons"};
};
