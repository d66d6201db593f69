/*
 * Runs the home tab: loads the club, shows its panel and handles one click at a time until some
 * handler sets a result. Handlers either open another screen in place of the tab, put a dialog
 * over it, or just set the result. The results of the other screens are translated into this tab's
 * own Result, which the caller reads after the tab has ended. After screens that can change the
 * club, the data is loaded again and the panel refilled.
 */
#include "clubs/info/CCHomeInfoCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/info/CCHomeInfoPanel.h"
#include "clubs/info/ClubForum.h"
#include "clubs/joining/CCAutoJoinHomeCommand.h"
#include "clubs/joining/CountryClubManageRequestsCommand.h"
#include "clubs/levels/CCHomeLevelBenefitsPanel.h"
#include "core/strings/StringTable.h"
#include "events/clash/BattleCommand.h"
#include "events/turfwar/TurfWarHomeCommand.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"
#include "ui/links/BrowserRedirectCommand.h"

Routine CCHomeInfoCommand::RunInternal() {
  club = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId);
  if (!club) {
    result = Result::Back;
    co_return;
  }
  // Has to come before the panel's Init, which looks up the super passes of the club's level in
  // this table.
  co_await CountryClubBenefitsConfig::Load(Ref<BaseCommand>(this));
  infoPanel = OwnPanel(this, CreateCCHomeInfoPanel());
  infoPanel->Init(*club);
  const auto clicks = infoPanel->CreateClickListener();
  while (result == Result::None) {
    co_await clicks;
    co_await HandleClick(clicks->Pop());
    // Drops the clicks that arrived while the last one was handled, so that a double click doesn't
    // open a screen twice.
    clicks->PopAll();
  }
}

Routine CCHomeInfoCommand::HandleClick(Ref<GameObject> clicked) {
  // The checks below don't stop at the first match. Later ones still read infoPanel after a
  // handler has finished, so a handler must leave that panel alive.
  const Button* button = clicked->Find<Button>();
  if (button == infoPanel->clubRequestsButton) co_await ManageRequests();
  if (button == infoPanel->eventButtons->turfWarsButton->button) co_await OpenTurfWar();
  const auto& clash = *infoPanel->eventButtons->clashButton;
  if (button == clash.activeButton || button == clash.noActiveEventButton) co_await OpenClash();
  if (button == infoPanel->searchButton) co_await FindClubs();
  if (button == infoPanel->forumButton) co_await OpenForum();
  if (button == infoPanel->levelButton) co_await ShowLevelBenefits();
  if (button == infoPanel->superPassesButton) co_await ExplainSuperPasses();
  if (button == infoPanel->tournamentsButton) result = Result::Tournaments;
  if (button == infoPanel->customBuilderButton) result = Result::ZazUraz;
}

// The club is reloaded, as it may have new members.
Routine CCHomeInfoCommand::ManageRequests() {
  const auto requests = CountryClubManageRequestsCommand::Create(this);
  co_await RunInPlaceOf(infoPanel, menuPanel, requests);
  if (requests->result == CountryClubManageRequestsCommand::CommandResult::ToolsSection) {
    result = Result::ToolsSection;
  } else if (const auto reloaded = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId)) {
    // If loading fails, the old club and the panel's contents stay as they are. On success the
    // member is replaced too, as the forum and level handlers read it later.
    club = reloaded;
    infoPanel->Init(*club);
  }
}

Routine CCHomeInfoCommand::OpenTurfWar() {
  const auto home = TurfWarHomeCommand::Create(this);
  co_await RunInPlaceOf(infoPanel, menuPanel, home);
  if (home->result == TurfWarHomeCommand::Result::PlayTurfWarGame) result = Result::PlayTurfWarGame;
  // Only an activation changes what this tab shows. After PlayTurfWarGame the result set above
  // already ends the tab.
  if (home->result != TurfWarHomeCommand::Result::Activated) co_return;
  if (const auto reloaded = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId)) club = reloaded;
  // Runs even if the reload failed, because Init also chooses between the clash and turf war
  // buttons, and that depends on the turf war's state.
  infoPanel->Init(*club);
}

Routine CCHomeInfoCommand::OpenClash() {
  const auto battle = BattleCommand::Create(this);
  co_await RunInPlaceOf(infoPanel, menuPanel, battle);
  if (battle->result == BattleCommand::Result::PlayGame) result = Result::PlayClashEvent;
}

Routine CCHomeInfoCommand::FindClubs() {
  const auto finder = CCAutoJoinHomeCommand::Create(this);
  co_await RunInPlaceOf(infoPanel, menuPanel, finder);
  // Other results need no handling here: RunInPlaceOf has already ended the tab if the player left
  // the club.
  if (finder->result == CCAutoJoinHomeCommand::CommandResult::ToolsSection) result = Result::ToolsSection;
}

Routine CCHomeInfoCommand::OpenForum() {
  const std::string reason = StringTable::GetString("Desktop.external.forums");
  // The player is asked before the game hands over to the browser; any answer but Redirect leaves
  // the tab as it was.
  const auto question = co_await Call(BrowserRedirectCommand::Create(this, reason));
  if (question->result == BrowserRedirectCommand::CommandResult::Redirect) {
    co_await ClubForum::Open(Ref<BaseCommand>(this), club->name);
  }
}

Routine CCHomeInfoCommand::ShowLevelBenefits() {
  const auto benefits = OwnPanel(this, CreateCCHomeLevelBenefitsPanel());
  benefits->Init(*club);
  const auto clicks = ListenTo(benefits->closeButton);
  co_await clicks->NextOrBack();
  // The command goes on running after this, so the panel has to be closed by hand.
  benefits->Destroy();
}

Routine CCHomeInfoCommand::ExplainSuperPasses() {
  const auto explanation = OwnPanel(this, CreateCCSuperPassesPanel());
  co_await ConfirmPanel::RunConfirmPanel(explanation);
}
