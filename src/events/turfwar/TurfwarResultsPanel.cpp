/*
 * Fills the panel that tells how a turf war ended and starts its tweens. Init takes the player's
 * club from the current player and the rest from the end event, then hands the match state to
 * ShowWinner and, as a plain won or not won, to ShowSuperPass. Leave starts the closing tweens and
 * is left to the owner to call.
 */
#include "events/turfwar/TurfwarResultsPanel.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "net/events/ClubEvents.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateTurfwarResultsPanel, TurfwarResultsPanel, "TurfWar/TurfWarResults_NotificationPanel", BaseWidth)

using StringHelper::GetCommaDelimitedNumber;
using StringTable::GetString;

// The enter and leave groups run on the panel's own tween, the victory group on the tween of the
// winning club.
static constexpr int kEnterTweenGroup = 1, kLeaveTweenGroup = 2, kVictoryTweenGroup = 3;

void TurfwarResultsPanel::Init(const TurfWarEndEvent& end) {
  // Needs a current player, because the reference is used without a check.
  const Player& player = *PlayerLogic::CurrentPlayer();
  club1NameLabel->SetText(player.countryClub);
  club1LevelLabel->SetText(GetCommaDelimitedNumber(end.countryClubCoinsWon));
  club2NameLabel->SetText(end.opponentCountryClubName);
  club2LevelLabel->SetText(GetCommaDelimitedNumber(end.opponentCountryClubCoinsWon));
  ImageLoader::Load(this, MediaProvider::GetCountryClubImageUrl(player.countryClubLogoImageUrl), club1Image,
                    ImageLoader::SetActive);
  ImageLoader::Load(this, end.opponentCountryClubLogo, club2Image, ImageLoader::SetActive);
  PlayTweenHelper::PlayTweenGroup(tween, kEnterTweenGroup, true);

  // Bonus and winnings are shown as one sum: 500 and 1500 give 2000.
  yourCoinsLabel->SetText(GetCommaDelimitedNumber(end.coinBonus + end.coinWon));
  yourClubXPLabel->SetText(GetCommaDelimitedNumber(std::int64_t{end.countryClubXpEarned}));
  ShowWinner(end.matchState);
  ShowSuperPass(end.matchState == "W");
}
// Returns at once with nothing to wait on, so an owner that removes the panel must allow the
// tweens their time itself.
void TurfwarResultsPanel::Leave() { PlayTweenHelper::PlayTweenGroup(tween, kLeaveTweenGroup, true); }

void TurfwarResultsPanel::ShowWinner(const std::string& matchState) {
  // A state other than "W" or "T", an empty one included, counts as a defeat: grey text and the
  // overlay on the rival's side.
  const bool isWon = matchState == "W", isTie = matchState == "T";
  const Color grey{0.5F, 0.5F, 0.5F, 1};
  resultLabel->SetText(GetString(isWon ? "Generic.Victory" : isTie ? "Generic.Tie" : "Generic.Defeat"));
  // The star takes the plain Color out of the Value, so that all branches have one type.
  resultLabel->SetColor(isWon ? *winningLabelColor : isTie ? colors::White : grey);
  // A tie shares the message and colour of a defeat and differs in the headline.
  messageLabel->SetText(GetString(isWon ? "Generic.Spoils" : "Generic.Leftover"));
  messageLabel->SetColor(isWon ? winningLabelColor : losingLabelColor);
  club1VictoryOverlay->SetActive(isWon);
  club2VictoryOverlay->SetActive(!isWon && !isTie);
  // After a tie neither club's tween plays.
  if (!isTie) PlayTweenHelper::PlayTweenGroup(isWon ? club1Tween : club2Tween, kVictoryTweenGroup, true);
}

void TurfwarResultsPanel::ShowSuperPass(bool isWon) {
  superPassSprite->SetActive(isWon);
  superPassLabel->gameObject->SetActive(isWon);
  superPassLabel->SetText(isWon ? "+1" : GetString("turfwar.nopasseswon"));
  noPassesWonLabel->gameObject->SetActive(!isWon);
}
