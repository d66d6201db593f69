/*
 * Fills two panels that share their parts but not their source of data. The tab in the club's home
 * can show a foreign club and takes everything from the CountryClubData it is given, while the
 * stand-alone panel reads the records of the current player and is told the event and the turf
 * war. Only the stand-alone panel adds handlers for the end of a contest.
 */
#include "clubs/events/ClubContestPanels.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCCHomeEventsPanel, CCHomeEventsPanel, "CountryClubs/CCHomeEventsPanel", BaseWidth)
PANEL(CreateClubContestPanel, CC_ClubContestsPanel, "CC_ClubContestsPanel", BaseWidth)

void CCHomeEventsPanel::Init(const CountryClubData& club) {
  clashEntry->Init(club.ccEventSeasonStats);
  turfWarsEntry->Init(club.turfWarSeasonStats);
  // The club ids are compared only if the player is in a club. For other clubs the records stay
  // visible, but both buttons are hidden.
  const bool isOwn = CCLogic::IsInClub() && club.csClubId == CCLogic::GetClubId();
  clashButton->gameObject->SetActive(isOwn);
  turfWarButton->gameObject->SetActive(isOwn && club.turfWarState);
  clashButton->Init(club.clubEvents.empty() ? nullptr : &club.clubEvents.front());
  // turfWarState may be missing, and the button is then hidden above and left unfilled.
  if (club.turfWarState) turfWarButton->Init(*club.turfWarState);
}

// ClubContestCommand tells the buttons apart by these names.
void CC_ClubContestsPanel::Created() {
  clashButton->activeButton->gameObject->name = "ButtonClashEvent";
  clashButton->noActiveEventButton->gameObject->name = "ButtonClashEvent";  // leads to the results
  turfWarButton->button->gameObject->name = "ButtonTurfWarEvent";
  turfWarButton->needsWar = true;
  // The clash button has no handler for expiry of its own, unlike the turf war button, which adds
  // one in its Created.
  clashButton->timerLabel->onTimerComplete.Add(this, [] { CCLogic::ClubEventHasExpired(); });
  turfWarButton->timerLabel->onTimerComplete.Add(this, &CC_ClubContestsPanel::EndTurfWar);
}

void CC_ClubContestsPanel::Init(const CountryClubEvent* ccEvent, const TurfWarData& turfWar) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  clashEntry->Init(player.ccEventSeasonStats);
  turfWarsEntry->Init(player.turfWarSeasonStats);
  clashButton->Init(ccEvent);
  turfWarButton->Init(turfWar);
}

// Ends the turf war locally. OnClubEventExpired lets the menu load the new state.
void CC_ClubContestsPanel::EndTurfWar() {
  // The button is disabled at once, and the stored state is reset below so that code reading the
  // player's data no longer finds a running war.
  turfWarButton->button->SetEnabled(false);
  auto& contests = PlayerLogic::CurrentPlayer()->turfWarState;
  if (!contests.empty()) contests.front().state = TurfWarData::TurfWarState::None;
}
