#include "clubs/events/CCEventButtons.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "state/player/PlayerLogic.h"

void CCEventButtonClash::Init(const CountryClubEvent* clashData) {
  const bool isActive = clashData && clashData->timeToEndValue > 0;
  activeButton->gameObject->SetActive(isActive);
  noActiveEventButton->gameObject->SetActive(!isActive);
  noActiveEventButton->SetEnabled(clashData);
  noEventLabel->SetText(StringTable::GetString(clashData ? "Results" : "CCContests.none"));
  if (isActive) timerLabel->InitAndStartTimer(double(clashData->timeToEndValue));
}

void CCEventButtonTurfWar::Created() {
  timerLabel->onTimerComplete.Add(this, [] { CCLogic::ClubEventHasExpired(); });
  PlayerLogic::OnTurfWarStateChange->Add(this, &CCEventButtonTurfWar::Init);
}

CCEventButtonTurfWar::Look CCEventButtonTurfWar::LookFor(const TurfWarData& turfWarData) const {
  using enum TurfWarData::TurfWarState;
  const auto state = CCLogic::TurfWarState();
  if (!turfWarData.ccEventState.empty() && state != Active) return Look::OnHold;
  switch (state) {
    case Active: return Look::Active;
    case Pooled: return Look::Searching;
    case CallToArms: return CCLogic::canActivateTurfWar() ? Look::ActivateNow : Look::CallToArms;
    default: return Look::None;
  }
}

void CCEventButtonTurfWar::Init(const TurfWarData& turfWarData) {
  const Look look = LookFor(turfWarData);
  for (std::size_t index = 0; index < looks.size(); ++index) looks[index]->SetActive(Look(index) == look);
  button->SetEnabled(look != Look::Searching && look != Look::OnHold && !(needsWar && look == Look::None));

  DateTime end;
  if (look == Look::Active && ReadText(turfWarData.turfWarEndDate, end)) timerLabel->InitAndStartTimer(end);
  const int spent = turfWarData.passesSpent, required = turfWarData.passesRequired;
  callToArmsPlayerCountLabel->SetText(ToText(spent) + " / " + ToText(required));
  callToArmsProgressBar->SetValue(required > 0 ? float(spent) / float(required) : 1);
}

// A clash comes first while it runs, and afterwards until there is a turf war.
void ClubEventButtons::Init(const CountryClubData& club) {
  const auto& turfWars = PlayerLogic::CurrentPlayer()->turfWarState;
  const TurfWarData turfWar = turfWars.empty() ? TurfWarData() : turfWars.front();
  const bool isClash = !club.clubEvents.empty() && (club.clubEvents.front().timeToEndValue > 0 ||
                                                    CCLogic::TurfWarState() == TurfWarData::TurfWarState::None);
  clashButton->gameObject->SetActive(isClash);
  turfWarsButton->gameObject->SetActive(!isClash);
  if (isClash) {
    clashButton->Init(club.clubEvents.empty() ? nullptr : &club.clubEvents.front());
  } else {
    turfWarsButton->Init(turfWar);
  }
}
