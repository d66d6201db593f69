/*
 * Runs the wizard's third page: it prepares the defaults or the saved choices, then handles clicks
 * until the player continues. The panel holds most of the choices, while the permitted tiers live
 * here in tierStatus and go to the panel for display. The dialogs for shot clock and tiers change
 * these values only when confirmed. SaveData brings both parts together in the tournament.
 */
#include "clubs/tournaments/extras/CCTournamentsCreateExtrasCommand.h"

#include "clubs/tournaments/extras/CCTournamentsCreateExtrasPanel.h"
#include "clubs/tournaments/extras/ExtrasDialogs.h"
#include "engine/data/Text.h"
#include "shop/store/offers/SetOfTheWeekCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

// Counts on the tiers starting at 0 and on TourChampion being the last; a tier placed after it
// would be left out of both conversions.
static constexpr int tierCount = int(Tier::TourChampion) + 1;

// Codes that name the first and third tier give true, false, true, and false for the rest. Names
// that match no tier are dropped.
static std::vector<bool> ConvertToTierArray(const std::string& codes) {
  const auto names = Split(codes, ",");
  std::vector<bool> status;
  for (int tier = 0; tier < tierCount; ++tier) status.push_back(std::ranges::count(names, NameOf(Tier(tier))) > 0);
  return status;
}
// Needs an entry for each tier in status, as it is indexed up to tierCount.
static std::string ConvertToCodes(const std::vector<bool>& status) {
  std::string codes;
  for (int tier = 0; tier < tierCount; ++tier) {
    if (status[std::size_t(tier)]) codes += (codes.empty() ? "" : ",") + NameOf(Tier(tier));
  }
  return codes;
}

Routine CCTournamentsCreateExtrasCommand::RunInternal() {
  auto& tournament = Tournament();
  // The defaults go in before Init reads the tournament. Setting the clock of the first round is
  // enough, because the panel's SaveInto copies it to the others.
  if (firstRun) {
    tournament.apparelBonus = true;
    tournament.roundData.front().shotClockSelection = {.value = "60"};
    tierStatus.assign(tierCount, true);
  } else {
    tierStatus = ConvertToTierArray(tournament.tierCodes);
  }
  extrasPanel = OwnPanel(this, CreateCCTournamentsCreateExtrasPanel());
  extrasPanel->Init(tournament, ClubLevel());
  extrasPanel->UpdateTiers(tierStatus);
  SetReady();
  for (;;) {
    // Made anew for each click, because changing tabs can replace the asset tiles, and an older
    // listener wouldn't know the new ones.
    const auto clicks = extrasPanel->CreateClickListener();
    co_await clicks;
    const Ref<GameObject> clicked = clicks->Pop();
    if (clicked == extrasPanel->continueButton->gameObject) break;
    co_await HandleClick(clicked);
  }
  GoOn();
}

Routine CCTournamentsCreateExtrasCommand::HandleClick(Ref<GameObject> clicked) {
  if (clicked == extrasPanel->viewClubsButton->gameObject) {
    co_await ShowClubs();
  } else if (clicked == extrasPanel->shotclockButton->gameObject) {
    co_await AskForShotClock();
  } else if (clicked == extrasPanel->tierSettingsButton->gameObject) {
    co_await AskForTiers();
  } else if (extrasPanel->IsTab(clicked)) {
    extrasPanel->ShowChosenTab();
  } else {
    // What remains are the asset tiles.
    extrasPanel->SetSelection(clicked);
  }
}

Routine CCTournamentsCreateExtrasCommand::ShowClubs() {
  // Has to stay in scope until the called command has ended.
  const Covered below{extrasPanel, desk.menuPanel};
  co_await Call(SetOfTheWeekCommand::Create(this, Tournament().settingsData.customClubSetId));
}

Routine CCTournamentsCreateExtrasCommand::AskForShotClock() {
  const auto dialog = OwnPanel(this, CreateCCTournamentsShotClockOptionsPanel());
  const auto clicked = co_await ListenTo(dialog->continueButton, dialog->closeButton)->NextOrBack();
  // Closing or going back keeps the previous clock.
  if (clicked == dialog->continueButton->gameObject) extrasPanel->SetShotClock(dialog->shotclockAmount);
  dialog->Destroy();
}

Routine CCTournamentsCreateExtrasCommand::AskForTiers() {
  const auto dialog = OwnPanel(this, CreateCCTournamentsTierSelectionPanel());
  dialog->Init(tierStatus);
  const auto clicks =
      ListenTo(dialog->continueButton, dialog->closeButton, dialog->selectAllButton, dialog->clearButton);
  for (bool isOpen = true; isOpen;) {
    const auto clicked = co_await clicks->NextOrBack();
    const bool all = clicked == dialog->selectAllButton->gameObject;
    // Select all and clear keep the dialog open; continue, close and back end the loop. Only
    // continue gets past the check below and takes over the tiers, so other exits leave tierStatus
    // unchanged.
    isOpen = all || clicked == dialog->clearButton->gameObject;
    if (isOpen) dialog->SetAll(all);
    if (clicked != dialog->continueButton->gameObject) continue;
    tierStatus = dialog->Chosen();
    extrasPanel->UpdateTiers(tierStatus);
  }
  dialog->Destroy();
}

void CCTournamentsCreateExtrasCommand::SaveData() {
  extrasPanel->SaveInto(Tournament());
  // The panel merely displays the tiers, so its SaveInto doesn't write them.
  Tournament().tierCodes = ConvertToCodes(tierStatus);
}
