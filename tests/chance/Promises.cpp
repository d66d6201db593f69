#include "chance/Promises.h"

#include <set>

#include "avatar/menu/AvatarDisplayPanel.h"
#include "chance/Fingers.h"
#include "core/commands/BaseCommand.h"
#include "core/commands/FlowGuard.h"
#include "core/terms/JexMembershipStatus.h"
#include "devices/PhigolfConnectPanel.h"
#include "devices/SkyTrakConnectPanel.h"
#include "devices/SwingDeviceSwingPanel.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/touch/UiInput.h"
#include "events/clash/ClashNotificationCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/title/BackDropPanel.h"
#include "menu/title/TitlePanel.h"
#include "multiplayer/hud/MPHUDPanel.h"
#include "multiplayer/lobby/GameModePlayersLobbyCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDPanel.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "play/shot/flight/ResolveShotPanel.h"
#include "play/shot/messages/ShotMessagePanel.h"
#include "play/world/minimap/MinimapPanel.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "social/chat/BaseChatPanel.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FTEMode.h"
#include "ui/BasePanel.h"
#include "ui/NoClickPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/ProgressPanel.h"
#include "ui/look/OverlayPanels.h"
#include "venue/room/RoomPlayers.h"
#include "venue/room/VelMoraMessageCommand.h"

namespace {
bool IsSeen(const GameObject& screen) {
  const auto* panel = screen.Find<UiPanel>();
  return screen.IsActiveInTree() && !screen.IsMarked() && panel && panel->IsEnabled() && panel->Alpha() > 0;
}
bool HasSpinner(const GameObject& object) {
  const auto isIn = [](const auto& child) { return HasSpinner(*child); };
  if (!object.IsActive() || (object.Find<UiPanel>() && !IsSeen(object))) return false;
  return object.name == "Spinner" || std::ranges::any_of(object.Children(), isIn);
}
bool IsTitleLoading() {
  const auto* title = World::Now().Root()->FindInChildren<TitlePanel>();
  const auto* bar = title ? title->gameObject->FindInChildren<ProgressBar>() : nullptr;
  return bar && bar->gameObject->IsActiveInTree();
}
// An empty private room waits until the host invites somebody.
bool IsWaitingForPlayers() {
  const auto* messages = BaseCommand::FindCommand<VelMoraMessageCommand>(BaseCommand::Root());
  return messages && messages->CurrentState() == MessageState::WaitingForPlayers && !RoomPlayers::IsAnybodyThere();
}
// Other buttons beside the meter are there even if the round is stuck.
bool LeadsOn(const GameObject* button) {
  if (button->name == "ButtonRoomManagement") return IsWaitingForPlayers();
  return !button->FindInParents<HUDPanel>() && !button->FindInParents<MPHUDPanel>() &&
         !button->FindInParents<MinimapPanel>() && !button->FindInParents<SetupShotPanel>() &&
         !button->FindInParents<BaseChatPanel>();
}
const GameObject* ScreenOf(const GameObject* object) {
  while (object->Parent() && !object->Parent()->Find<UiRoot>()) object = object->Parent();
  return object;
}
std::string NameOfScreen(const GameObject& screen) {
  const auto* panel = screen.Find<BasePanel>();
  return panel ? ClassName(*panel) : screen.name;
}
}  // namespace

bool Promises::IsRequestRunning() {
  const auto runners = BaseCommand::Root()->FindAllInChildren<ExecuteRequestCommand>();
  return std::ranges::any_of(runners, [](const auto* runner) { return runner->IsUnderWay(); });
}

std::string Promises::Look(bool isHome, bool isMeterReady) {
  std::string broken = LookAtMenuButton(isMeterReady);
  if (broken.empty()) broken = LookAtHome(isHome);
  if (broken.empty()) broken = LookAtMemberships();
  if (broken.empty()) broken = LookForWayOn(isMeterReady);
  return broken.empty() ? LookAtTexts() : broken;
}

// A paid membership must not end early, neither when another one replaces it nor when that one ends.
std::string Promises::LookAtMemberships() {
  constexpr double tolerance = 3600;
  constexpr int looksToHear = 60;  // time for the server's event to arrive
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return {};
  if (owed.userId != player->userId) owed = {.userId = player->userId};
  const double now = double(DateTime::UtcNow().Ticks()) / 1e7;
  double passed = now - std::exchange(owed.time, now);
  for (double* left : {&owed.premier, &owed.plus}) {
    const double used = std::min(*left, passed);
    *left -= used;
    passed -= used;
  }

  const PowerUpItem* item = PlayerLogic::GetPremierMembershipPowerUpItem(*player);
  const double left = item && item->expires ? double(item->expires->Ticks()) / 1e7 - now : 0;
  const auto running = PlayerLogic::GetPlayerMembershipStatus(*player);
  const double premier = running == JexMembershipStatus::Premier ? left : 0;
  const double plus = running == JexMembershipStatus::Plus ? left : 0;
  const bool isGone = premier < owed.premier - tolerance || (premier <= 0 && plus < owed.plus - tolerance);
  owed.looksWithout = isGone ? owed.looksWithout + 1 : 0;
  owed.premier = std::max(owed.premier, premier);
  owed.plus = std::max(owed.plus, plus);
  return owed.looksWithout > looksToHear ? "a membership is gone before its time" : "";
}

// Cut texts only count after several looks, since the rows of a list may not have their sizes yet.
std::string Promises::LookAtTexts() {
  constexpr int looksToFit = 4;
  const auto before = std::exchange(cutTexts, {});
  for (const std::string& text : FindCutTexts(World::Now().Root())) {
    const auto known = before.find(text);
    cutTexts[text] = known == before.end() ? 0 : known->second + 1;
    if (cutTexts[text] == looksToFit) return text;
  }
  return {};
}

std::string Promises::LookForButtons() {
  constexpr int longestShow = 300, longestSilence = 150;  // a ball in the air, prizes being counted
  constexpr int longestLoading = 500;
  const bool hasButtons = !Fingers::Buttons().empty();
  framesOfLoading = IsTitleLoading() && !hasButtons ? framesOfLoading + framesBetween : 0;  // and no dialog is open
  if (framesOfLoading > longestLoading) return "the title's bar stands still";
  const auto* progress = World::Now().Root()->FindInChildren<ProgressPanel>();
  const bool isContent = framesOfLoading > 0 || (progress && IsSeen(*progress->gameObject)) || hasButtons;
  framesWithoutButton = isContent ? 0 : framesWithoutButton + framesBetween;
  if (framesWithoutButton > longestShow) return "there is nothing to press";
  const bool isSilent = framesWithoutButton > longestSilence && !HasSpinner(*World::Now().Root());
  return isSilent && IsRequestRunning() ? "a request is awaited in silence" : "";
}

// After a timeout or a lost reply, a meter, a question or the next screen must follow soon, not only the menu with its
// ways out of the round.
std::string Promises::LookForWayOn(bool isMeterReady) {
  constexpr int longestWait = 600;
  const bool hasDevice = SwingDeviceManager::IsDeviceMode();  // the search for a device has no time limit
  const auto* progress = World::Now().Root()->FindInChildren<ProgressPanel>();
  const auto isInFront = [](const GameObject* button) { return !button->FindInParents<ProgressPanel>(); };
  const bool isWaiting = progress && !hasDevice && std::ranges::none_of(Fingers::Buttons(), isInFront);
  framesOfProgress = isWaiting && IsSeen(*progress->gameObject) ? framesOfProgress + framesBetween : 0;
  if (framesOfProgress > longestWait) return "nothing comes of it: " + progress->Message();

  const GameSession* game = GameLogic::HasGameSession() && HUDCommand::HasScreen() ? &GameLogic::Game() : nullptr;
  const auto before = std::exchange(turn, game ? game->currentStateId : std::nullopt);
  const bool goesOn =
      !game || isMeterReady || turn != before || hasDevice || std::ranges::any_of(Fingers::Buttons(), LeadsOn);
  framesOfStandstill = goesOn ? 0 : framesOfStandstill + framesBetween;
  const int othersTime = game && GameLogic::IsMultiplayer() ? int(10 * game->shotTimeout) : 0;
  return framesOfStandstill > longestWait + othersTime ? "the round stands still" : "";
}

// In the player's own turn, while nothing is in front of the meter.
std::string Promises::LookAtMenuButton(bool isMeterReady) {
  const auto* panel =
      isMeterReady && !FTEStatusManager::IsFTE() ? World::Now().Root()->FindInChildren<HUDPanel>() : nullptr;
  const Button* button = panel ? panel->MenuButton() : nullptr;
  const bool works = !button || (button->IsEnabled() && Fingers::IsInReach(button->gameObject));
  framesWithoutMenu = works ? 0 : framesWithoutMenu + framesBetween;
  return framesWithoutMenu > 20 ? "the menu's button doesn't work" : "";
}

std::string Promises::LookAtHome(bool isHome) {
  const bool isOnTour = World::Now().Root()->FindInChildren<FTECoverPanel>();  // the tour covers all buttons but one
  framesAtHome = isHome && !isOnTour && !IsRequestRunning() ? framesAtHome + framesBetween : 0;
  if (framesAtHome < 50) return {};
  for (const auto* command : BaseCommand::Root()->FindAllInChildren<BaseCommand>()) {
    if (command->IsInputLocked()) return ClassName(*command) + " is locked at home";
  }
  return FlowGuard::Alive() > 0 ? "something is still hidden, muted or held at home" : "";
}

// With the turn, all screens of the shot close.
static bool IsTurnEnding() { return GameLogic::HasGameSession() && !GameLogic::Game().inbox.empty(); }
static std::optional<Guid> CurrentTurn() {
  return GameLogic::HasGameSession() ? GameLogic::Game().currentStateId : std::nullopt;
}

static bool HasMenu() { return BaseCommand::FindCommand<TopMainMenuCommand>(BaseCommand::Root()); }
static bool HasContestNotice() { return BaseCommand::FindCommand<ClashNotificationCommand>(BaseCommand::Root()); }

void Promises::BeforeBackKey() {
  front.clear();
  covered.clear();
  std::set<const GameObject*> inReach;
  bool isSeen = false;  // The key does nothing on a screen that the player can't have seen yet.
  for (const GameObject* button : Fingers::Buttons()) {
    inReach.insert(ScreenOf(button));
    isSeen |= !UiInput::HasJustAppeared(*button);
  }
  for (const UiPanel* panel : UiPanel::All()) {
    GameObject* const screen = panel->gameObject;
    if (ScreenOf(screen) != screen || !IsSeen(*screen)) continue;
    const bool isInFront = inReach.contains(screen);
    const bool goesByItself = screen->Find<ProgressPanel>() || screen->Find<NoClickPanel>() ||
                              screen->Find<ScreenGlowPanel>() || !screen->Find<BasePanel>() ||
                              screen->Find<BackdropCoverPanel>() ||     // closes after the screen it covers
                              screen->Find<ResolveShotPanel>() ||       // ends with the shot
                              screen->Find<SwingDeviceSwingPanel>() ||  // ends once the device reports a swing
                              screen->Find<PhigolfConnectPanel>() ||    // closes once the device has ended its round
                              screen->Find<SkyTrakConnectPanel>() ||    // the same
                              screen->Find<ShotMessagePanel>() ||       // disappears when play goes on
                              screen->Find<AvatarDisplayPanel>() ||     // gives way to a screen that opens
                              screen->Find<TopShopMyOffersPanel>();     // opens anew when offers change
    if (isInFront || !goesByItself) (isInFront ? front : covered).push_back({screen, NameOfScreen(*screen)});
  }
  hadMenu = HasMenu();
  hadNotice = HasContestNotice();
  lobby = Ref<GameModePlayersLobbyCommand>(BaseCommand::Root()->FindInChildren<GameModePlayersLobbyCommand>());
  turnAtKey = CurrentTurn();
  wasTurnEnding = IsTurnEnding();
  hadQuestion = BaseCommand::FindCommand<ConfirmDialogCommand>(BaseCommand::Root());
  titled.clear();
  for (const auto* entry : BaseCommand::Root()->FindAllInChildren<HeaderEntry>())
    titled.emplace_back(entry->gameObject);
  // The header's arrow closes the screen below, whatever is in reach there.
  const HeaderCommand* header = HeaderCommand::Instance();
  if (!isSeen || (header && Fingers::IsInReach(header->BackButtonFTEReference()))) front.clear();
}
std::string Promises::AfterBackKey() {
  const auto room = std::exchange(lobby, nullptr);
  if (hadMenu && !HasMenu()) return {};             // A game that was requested before has started.
  if (!hadNotice && HasContestNotice()) return {};  // It opens by itself, in place of home.
  // The server has closed the room, for example because the host has left. The key leaves no result.
  if (room && room->result != GameModePlayersLobbyCommand::Result::None) return {};
  if (wasTurnEnding || IsTurnEnding() || CurrentTurn() != turnAtKey) return {};  // The server has ended the turn.
  const auto hasGone = [](const Screen& screen) { return !screen.object || !IsSeen(*screen.object); };
  const auto left =
      std::ranges::count_if(titled, [](const GameObject* screen) { return !screen || screen->IsMarked(); });
  // Answering a question may close several screens.
  if (left > 1 && !hadQuestion) return "the back key has left several screens at once";
  const auto gone = std::ranges::find_if(covered, hasGone);
  if (gone == covered.end() || front.empty() || std::ranges::any_of(front, hasGone)) return {};
  // The key has opened the menu, which hides what is beside it.
  if (World::Now().Root()->FindInChildren<InGameMenuPanel>()) return {};
  return "the back key has reached behind the front: " + gone->name;
}

// The bag must be playable. After a rental has ended, no round starts until the player has seen the bag.
std::string Promises::LookAtBag(Account& account) {
  const std::string practice = "Mode=2", rentalEnded = "3";
  std::string error = account.SetUpRound(practice);
  if (error == rentalEnded) {
    for (const std::string& place : account.PackWhatIsShown()) {
      if (place != "Driver" && place != "Putter" && place != "Irons" && place != "Balls") continue;
      return "nothing has come back in a rented club's place: " + place;
    }
    error = account.SetUpRound(practice);
  }
  return error == "0" ? "" : "the bag can't be played: error " + error;
}

// Players who have to play a tournament's next phase must get a message.
std::string Promises::LookAtCalls(Account& account, const Account::Phases& before) {
  for (const auto& [id, phase] : account.PhasesOfTournaments()) {
    const auto known = before.find(id);
    const bool isNext = known != before.end() && known->second != phase && known->second != "coming" && phase != "over";
    if (isNext && account.MustPlay(id) && !account.IsCalledTo(id)) return "nobody tells of the " + phase + " of " + id;
  }
  return {};
}
