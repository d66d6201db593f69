/*
 * Turns contest data into the look of two buttons, one for the clash and one for the turf war. The
 * clash button depends only on the event passed to it, while the turf war button combines its
 * argument with the global state in CCLogic, picks a Look and then sets its objects, timer and
 * progress to match. ClubEventButtons hides one button before it fills the other.
 */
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
  // An event whose time is up, with timeToEndValue at 0, still leaves this button clickable for
  // its results. Only a null event disables it.
  noActiveEventButton->SetEnabled(clashData);
  noEventLabel->SetText(StringTable::GetString(clashData ? "Results" : "CCContests.none"));
  if (isActive) timerLabel->InitAndStartTimer(double(clashData->timeToEndValue));
}

void CCEventButtonTurfWar::Created() {
  timerLabel->onTimerComplete.Add(this, [] { CCLogic::ClubEventHasExpired(); });
  // From here on the button redraws itself on each state change, without a call from its panel.
  PlayerLogic::OnTurfWarStateChange->Add(this, &CCEventButtonTurfWar::Init);
}

CCEventButtonTurfWar::Look CCEventButtonTurfWar::LookFor(const TurfWarData& turfWarData) const {
  using enum TurfWarData::TurfWarState;
  const auto state = CCLogic::TurfWarState();
  // A non-empty ccEventState outranks each state except Active, so a war that is still Pooled
  // shows OnHold instead of Searching.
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
  // The position in the list is cast to Look, so a new Look needs its object at the same position
  // in the template.
  for (std::size_t index = 0; index < looks.size(); ++index) looks[index]->SetActive(Look(index) == look);
  button->SetEnabled(look != Look::Searching && look != Look::OnHold && !(needsWar && look == Look::None));

  DateTime end;
  // If the end date can't be read, the timer is not started, but the button keeps its Active look.
  if (look == Look::Active && ReadText(turfWarData.turfWarEndDate, end)) timerLabel->InitAndStartTimer(end);
  const int spent = turfWarData.passesSpent, required = turfWarData.passesRequired;
  callToArmsPlayerCountLabel->SetText(ToText(spent) + " / " + ToText(required));
  // With 3 of 12 passes the bar stands at 0.25. If no passes are required it is full, which also
  // avoids dividing by zero.
  callToArmsProgressBar->SetValue(required > 0 ? float(spent) / float(required) : 1);
}

void ClubEventButtons::ShowClash(const CountryClubData& club) {
  turfWarsButton->gameObject->SetActive(false);
  clashButton->gameObject->SetActive(true);
  clashButton->Init(club.clubEvents.empty() ? nullptr : &club.clubEvents.front());
}
void ClubEventButtons::ShowTurfWar() {
  clashButton->gameObject->SetActive(false);
  turfWarsButton->gameObject->SetActive(true);
  const auto& turfWars = PlayerLogic::CurrentPlayer()->turfWarState;
  turfWarsButton->Init(turfWars.empty() ? TurfWarData() : turfWars.front());
}
