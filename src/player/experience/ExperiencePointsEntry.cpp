/*
 * Fills one card of the summary with its texts, its style and, for some types, a picture. The ways
 * to fill a card all end in ShowStyle, where the award type decides which style object is visible.
 * The description of a normal row starts hidden and appears through ShowFinalEntryState after the
 * count. The card for the video reward begins without texts and gets its title when
 * ShowVideoRewards brings the points.
 */
#include "player/experience/ExperiencePointsEntry.h"

#include "core/strings/StringTable.h"
#include "core/terms/JexMembershipStatus.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

static constexpr const char* experienceExt = " +\u00a0";  // a line may break before the plus, not after it

void ExperiencePointsEntry::Init(const ExperienceRow& row) {
  isAward = row.isCounted;
  // Converting a float beyond the int32 range is undefined, so the amount is first limited to
  // 2,000,000,000 either way. The fraction is cut off: 12.75 counts as 12.
  value = std::int32_t(std::clamp(row.amount, -2e9F, 2e9F));
  awardNameLabel->SetText(ToUpper(row.title) + experienceExt + ToText(row.amount, "N0"));
  awardDescriptionLabel->SetText(row.description);
  awardDescriptionLabel->gameObject->SetActive(false);
  ShowStyle(row.award, row.pictureUrl);
}

void ExperiencePointsEntry::Init(Award type) {
  awardDescriptionLabel->SetText("");
  ShowStyle(type, "");
}

void ExperiencePointsEntry::InitShootout(const GameSession& game) {
  // The game must have a shootout session; the panel calls this only if IsShootouts holds.
  const InGameShootoutsNavSession& shootout = *game.inGameShootoutsNavSession;
  const bool isSingle = shootout.model.holeCount == 1;
  awardNameLabel->SetText(
      StringTable::GetExpandedString(isSingle ? "Shootouts.XP.SingleHole.Name" : "Shootouts.XP.MultipleHole.Name",
                                     {{"ShootoutsName", shootout.GetName()},
                                      {"FirstHole", ToText(shootout.GetFirstHole())},
                                      {"LastHole", ToText(shootout.GetLastHole())},
                                      {"RoundHoleCount", ToText(shootout.model.round.holeCount)}}));
  awardDescriptionLabel->SetText(StringTable::GetExpandedString(
      "Shootouts.XP.Description", {{"HoleCount", ToText(shootout.model.GetHolesToPlay(game))},
                                   {"RoundName", shootout.model.GetCurrentRoundName()}}));
  ShowStyle(Award::Shootouts, "");
}

void ExperiencePointsEntry::ShowStyle(Award type, const std::string& pictureUrl) {
  awardType = type;
  // The status is looked up for membership cards alone. For other types None keeps both member
  // styles off.
  const auto membership =
      type == Award::Membership ? PlayerLogic::CurrentMembershipStatus() : JexMembershipStatus::None;
  plainParent->SetActive(type == Award::None);
  dynamicAwardParent->SetActive(type == Award::Dynamic);
  hitBallParent->SetActive(type == Award::HitBall);
  completionParent->SetActive(type == Award::Completion);
  clubPassParent->SetActive(type == Award::ClubPass);
  clubParent->SetActive(type == Award::CC);
  videoXpParent->SetActive(type == Award::TotalXP);
  premierMemberParent->SetActive(membership == JexMembershipStatus::Premier);
  plusMemberParent->SetActive(membership == JexMembershipStatus::Plus);
  shootoutsParent->SetActive(type == Award::Shootouts);

  // Runs after the texts are set, so it can hide both labels of the video card. ShowVideoRewards
  // turns the name back on.
  if (type == Award::TotalXP) {
    awardNameLabel->gameObject->SetActive(false);
    awardDescriptionLabel->gameObject->SetActive(false);
  }
  if (pictureUrl.empty()) return;  // the textures stay hidden until their picture is loaded
  // An award's picture gets its address from MediaProvider, while a club's picture is loaded from
  // the URL as given.
  if (type == Award::Dynamic)
    ImageLoader::Load(this, MediaProvider::GetMediaUrl(pictureUrl), trophyTexture, ImageLoader::SetActive);
  if (type == Award::CC) ImageLoader::Load(this, pictureUrl, clubTexture, ImageLoader::SetActive);
}

void ExperiencePointsEntry::ShowFinalEntryState() { awardDescriptionLabel->gameObject->SetActive(true); }

void ExperiencePointsEntry::ShowVideoRewards(const std::string& title, std::int32_t amount) {
  awardNameLabel->SetText(title + experienceExt + ToText(amount, "N0"));
  awardNameLabel->gameObject->SetActive(true);
  Play(xpParentTweenOffGroup);
}

void ExperiencePointsEntry::Play(int group) {
  // The group has to be set before Play, as it selects the tweens to run.
  playTween->group = group;
  playTween->Play();
}

// The loads were started with this card as their key, so the same key is removed when the card
// goes.
void ExperiencePointsEntry::Destroyed() { ImageLoader::Remove(this); }
