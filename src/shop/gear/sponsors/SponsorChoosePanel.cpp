/*
 * Fills a panel with one row per sponsor and keeps the rows and the waiting section in step with
 * the player's state. Init has to come first: it makes the rows that Refresh, CreateClicklistener
 * and the tutorial's getters work on. From then on player updates lead to Refresh directly, while
 * the timers only raise OnTimerComplete, so that the owner can update the sponsor state before it
 * calls Refresh.
 */
#include "shop/gear/sponsors/SponsorChoosePanel.h"

#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateSponsorChoosePanel, SponsorChoosePanel, "SponsorChoosePanel", BaseWidth)

void SponsorChoosePanel::Init(std::vector<SponsorDef> sponsors) {
  const auto onTimerComplete = [this] { OnTimerComplete.Raise(); };
  // Fixes the order of the rows, and with it the row that FirstEntry returns: indexes 3, 1, 2 give
  // rows 1, 2, 3.
  std::ranges::sort(sponsors, {}, &SponsorDef::index);
  for (const SponsorDef& sponsor : sponsors) {
    const auto entry = allEntries.emplace_back(Instantiate(sponsorEntryPrefab, sponsorGrid));
    entry->Init(sponsor);
    entry->remainingTimer->onTimerComplete.Add(this, onTimerComplete);
  }
  nextAvailableTimer->onTimerComplete.Add(this, onTimerComplete);
  prefToggle->onChange.Add(this, [this](Toggle*) { UpdateTab(); });
  ShowWaitAndLastSponsor();
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.Add(this, [this](Player&) { Refresh(); });
  }
}

void SponsorChoosePanel::Refresh() {
  for (const auto& entry : allEntries) entry->RefreshState();
  ShowWaitAndLastSponsor();
}

void SponsorChoosePanel::ShowWaitAndLastSponsor() {
  const bool isWaiting = SponsorLogic::IsSponsorInWaitingPeriod();
  nextAvailableSection->SetActive(isWaiting);
  // Reads the optional only while waiting, when a next time has to exist.
  if (isWaiting) nextAvailableTimer->InitAndStartTimer(*SponsorLogic::SponsorshipNextTime());
  ImageLoader::Load(this, SponsorLogic::SponsorLogoSmall(SponsorLogic::LastActiveSponsorCode()), sponsorLogo);
}

void SponsorChoosePanel::UpdateTab() {
  preferencePage->SetActive(prefToggle->Value());
  sponsorPage->SetActive(!prefToggle->Value());
}

Ref<ClickListener> SponsorChoosePanel::CreateClicklistener() const {
  const auto clicks = ListenTo(sponsorButton, backButton);
  for (const auto& entry : allEntries) entry->AttachTo(*clicks);
  return clicks;
}

// at() throws std::out_of_range when there is no row, so the getters below need Init with at least
// one sponsor.
SponsorshipEntry* SponsorChoosePanel::FirstEntry() const { return allEntries.at(0); }
GameObject* SponsorChoosePanel::FTEEntryReferenceObject() const { return FirstEntry()->gameObject; }
GameObject* SponsorChoosePanel::FTEActivateReferenceObject() const {
  return FirstEntry()->activateNowButton->gameObject;
}
GameObject* SponsorChoosePanel::FTEInfoReferenceObject() const { return FirstEntry()->infoButton->gameObject; }
