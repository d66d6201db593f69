/*
 * Derives one state for a sponsor's row and sets the visible parts from it. Init fills in what
 * stays the same and then calls RefreshState, which the panel repeats when the player or the
 * sponsorship changes. Update renews only the price and the button for skipping the wait.
 */
#include "shop/gear/sponsors/SponsorshipEntry.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/touch/Collider.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/ActivateSponsorCommand.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"

void SponsorshipEntry::Init(const SponsorDef& def) {
  sponsorDef = def;
  gameObject->name = "Sponsor" + def.code;
  sponsorName->SetText(def.displayName);
  infoText->SetText(def.Description());
  ImageLoader::Load(this, SponsorLogic::SponsorLogoSmall(def.code), sponsorLogo);
  infoButton->onClick.Add(this, [this](GameObject*) { ShowInfo(true); });
  closeInfoButton->onClick.Add(this, [this](GameObject*) { ShowInfo(false); });
  CloseOnBackKey(infoSection, this, [this] { ShowInfo(false); });
  // Has to precede RefreshState: a row that is Locked from the start has an unchanged state, which
  // would keep an open description.
  infoSection->SetActive(false);
  RefreshState();
}

void SponsorshipEntry::AttachTo(ClickListener& clicks) const {
  clicks.Attach(gameObject);
  clicks.Attach(activateNowButton);
  clicks.Attach(shortcutTimerButton);
}

SponsorshipEntry::State SponsorshipEntry::CurrentState() const {
  using namespace SponsorLogic;
  // The lock comes first, so a locked row stays locked whichever sponsor is active. With sponsor A
  // active, an unlocked row B is OtherIsActive, while a locked row C is Locked or NextToUnlock.
  if (!IsSponsorUnlocked(sponsorDef)) return IsNextSponsorToUnlock(sponsorDef) ? State::NextToUnlock : State::Locked;
  if (IsSponsorshipActive()) return IsActiveSponsor(sponsorDef.code) ? State::Active : State::OtherIsActive;
  return CanBeActivated() ? State::Free : State::Waiting;
}

void SponsorshipEntry::RefreshState() {
  using enum State;
  // The old state is kept for the comparison below: a description stays open through a refresh
  // only if the state is the same. From Waiting to Free, for instance, it closes and the row can
  // be tapped.
  const State before = std::exchange(state, CurrentState());
  lockedSection->SetActive(state == Locked);
  progressSection->SetActive(state == NextToUnlock);
  activatedSection->SetActive(state == Active);
  activeOutline->SetActive(state == Active);
  activateNowButton->gameObject->SetActive(state == Free);
  shortcutTimerButton->gameObject->SetActive(state == Waiting);
  sponsorLogo->SetAlpha(state == Locked || state == NextToUnlock ? 0.45F : 1);
  ShowInfo(infoSection->IsActive() && state == before);

  if (state == NextToUnlock) {
    const SponsorLogic::UnlockProgress progress = SponsorLogic::GetUnlockProgress(sponsorDef);
    updateProgress->SetValue(progress.share);
    progressText->SetText(progress.text);
  }
  if (const auto end = SponsorLogic::SponsorshipEndTime(); end && state == Active) {
    remainingTimer->InitAndStartTimer(*end);
  } else {
    remainingTimer->CancelTimer();
  }
  Update();
}

// While the description is shown, a tap on the row must not activate the sponsor.
void SponsorshipEntry::ShowInfo(bool isShown) {
  infoSection->SetActive(isShown);
  stateSection->SetActive(!isShown);
  // Needs the new state, so RefreshState sets that before it calls ShowInfo.
  gameObject->Find<Collider>()->SetEnabled(state == State::Free && !isShown);
}

// The price falls with the remaining waiting time.
void SponsorshipEntry::Update() {
  if (state != State::Waiting) return;
  refreshNowFor->SetText(ToText(SponsorLogic::SponsorshipActivationCost(), "N0"));
  shortcutTimerButton->SetEnabled(ActivateSponsorCommand::CanBeAfforded());
}
