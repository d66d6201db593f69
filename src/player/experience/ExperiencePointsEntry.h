/*
 * Declares a card that the panel fills once, in one of three ways, and later switches to its final
 * look. The panel reads isAward and value during the count; the card itself doesn't touch the
 * level bar.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "player/experience/ExperienceRows.h"

// A card of the experience summary.
class ExperiencePointsEntry final : public TemplateParts {
 public:
  using Award = ExperienceRow::Award;

  void Init(const ExperienceRow& row);
  void Init(Award type);  // without texts
  void InitShootout(const GameSession& game);
  void ShowFinalEntryState();
  void OfferVideo() { Play(xpParentTweenOnGroup); }
  void ShowVideoRewards(const std::string& title, std::int32_t amount);

  bool isAward = false;  // its points move the level bar
  Award awardType = Award::None;
  // Whole points for the tally, set from a row. Cards filled in another way keep 0 and aren't
  // counted.
  std::int32_t value = 0;

 private:
  // Both animations run on the same tween component, and the group tells the offer from the
  // reward.
  static constexpr int xpParentTweenOnGroup = 8, xpParentTweenOffGroup = -8;

  void Destroyed() override;
  void ShowStyle(Award type, const std::string& pictureUrl);
  void Play(int group);

  Part<Label> awardNameLabel{this, "awardNameLabel"};
  Part<Label> awardDescriptionLabel{this, "awardDescriptionLabel"};
  Part<TextureWidget> trophyTexture{this, "trophyTexture"};
  Part<TextureWidget> clubTexture{this, "clubTexture"};
  Part<PlayTween> playTween{this, "playTween"};

  // ShowStyle sets all of these objects on each call and leaves at most one active, so no earlier
  // style remains.
  Part<GameObject> plainParent{this, "plainParent"};
  Part<GameObject> dynamicAwardParent{this, "dynamicAwardParent"};
  Part<GameObject> hitBallParent{this, "hitBallParent"};
  Part<GameObject> completionParent{this, "completionParent"};
  Part<GameObject> clubPassParent{this, "clubPassParent"};
  Part<GameObject> clubParent{this, "clubParent"};
  Part<GameObject> videoXpParent{this, "videoXpParent"};
  Part<GameObject> premierMemberParent{this, "premierMemberParent"};
  Part<GameObject> plusMemberParent{this, "plusMemberParent"};
  Part<GameObject> shootoutsParent{this, "shootoutsParent"};
};
