/*
 * Runs the turf war screen until the player goes back or starts a game. RunInternal updates the
 * war, builds the panel and then handles clicks one at a time by button name. ShowCurrent and
 * SwitchMatch fill the panel from two copies held here, the current war and the last one, and a
 * state change can renew them while the loop waits. The outcome is left in result for whoever
 * started the command.
 */
#include "events/turfwar/TurfWarHomeCommand.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "events/ActivateTurfWar.h"
#include "events/UpdateTurfWarCommand.h"
#include "events/turfwar/TurfWarEventHomePanel.h"
#include "menu/header/HeaderEntry.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/links/ExternalLinkLogic.h"

using DisplayMode = TurfWarEventHomePanel::DisplayMode;

Routine TurfWarHomeCommand::RunInternal() {
  ShowHeader();
  co_await Call(UpdateTurfWarCommand::Create(this));  // if the request fails, the known state is shown
  // Added after the request, so changes raised during it don't reach the handler. ShowCurrent
  // below reads the state as it is by then.
  PlayerLogic::OnTurfWarStateChange->Add(this, &TurfWarHomeCommand::OnTurfWarStateChange);
  homeTurfWaPanel = OwnPanel(this, CreateTurfWarHomePanel());
  homeTurfWaPanel->Init();
  ShowCurrent();

  const auto clicks = homeTurfWaPanel->CreateClickListener();
  // Activated doesn't end the loop: the player stays on the screen and sees the new state.
  while (result != Result::PlayTurfWarGame) {
    const std::string name = (co_await clicks->NextOrBack())->name;
    // Leaves result as it is, so going back yields None, or Activated if a war was activated
    // before.
    if (name == ApplicationEventManager::AndroidBackKeyName) co_return;
    if (name == "Button_Activate") {
      co_await Activate();
    } else if (name == "Button_PlayNow" || name == "Sprite_Play_Button") {
      result = Result::PlayTurfWarGame;
    } else if (name == "Button_Help" || name == "FAQButton") {
      ExternalLinkLogic::OpenCommunitySiteHelpPageClash();
    } else if (name == "Button_Previous") {
      SwitchMatch();
    }
    clicks->PopAll();  // drops clicks made during a request
  }
}

void TurfWarHomeCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateNoPlayerData(), "TurfWar.Title.TurfWar", ColorLogic::JexGreen);
}

Routine TurfWarHomeCommand::Activate() {
  // Without success, result and panel stay as they were and the loop takes the next click.
  if (!co_await ActivateTurfWar(Ref<BaseCommand>(this))) co_return;
  result = Result::Activated;  // also if the player then leaves
  const auto update = UpdateTurfWarCommand::Create(this);
  update->options.message = StringTable::GetString("webrequest.statusTurfWar");
  co_await Call(update);
  ShowTurfWarAsPooled();
  ShowCurrent();
}

void TurfWarHomeCommand::ShowCurrent() {
  const TurfWarData* current = CCLogic::FindTurfWarData();
  currentTurfWar = current ? *current : TurfWarData();  // without a war, all is at 0
  // With no last match on record, an earlier copy is kept, and SwitchMatch can still show it.
  if (CCLogic::hasLastMatchTurfWarData()) lastTurfWar = PlayerLogic::CurrentPlayer()->turfWarLastMatchState.front();
  homeTurfWaPanel->Refresh(*currentTurfWar, DisplayMode::Current);
}

void TurfWarHomeCommand::SwitchMatch() {
  if (homeTurfWaPanel->displayMode == DisplayMode::Previous) {
    ShowCurrent();
  } else if (lastTurfWar) {
    homeTurfWaPanel->Refresh(*lastTurfWar, DisplayMode::Previous);
  }
}

// A war that has just ended becomes the last match.
void TurfWarHomeCommand::OnTurfWarStateChange(const TurfWarData& war) {
  // The subscription is made just before the panel is assigned, so there may be none yet.
  if (!homeTurfWaPanel) return;
  homeTurfWaPanel->Init();
  if (homeTurfWaPanel->displayMode == DisplayMode::Current) return ShowCurrent();
  // The player is looking at the last match and stays there; the new state is stored, and just the
  // last match is drawn again.
  currentTurfWar = war;
  if (CCLogic::hasLastMatchTurfWarData()) lastTurfWar = PlayerLogic::CurrentPlayer()->turfWarLastMatchState.front();
  if (lastTurfWar) homeTurfWaPanel->Refresh(*lastTurfWar, DisplayMode::Previous);
}
