/*
 * Lets the player pick a coin room and leaves the choice in result and selectedGame for the
 * caller. The shootout tile and the rooms are loaded first, then the panel is shown and clicks are
 * handled in a loop. Routines that return a bool share one meaning there: true ends the command,
 * false returns to the rooms. A room from a link and a tapped room both go through Choose, which
 * checks coins and courses. The tutorial guide runs beside the loop and is hidden, ended or
 * restarted as other screens open and close.
 */
#include "events/coins/MPCoinGameSelectionCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MultiLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/FindFirst.h"
#include "engine/object/Log.h"
#include "events/EventDeepLinks.h"
#include "events/coins/CoinsLeaderboardCommand.h"
#include "events/coins/RoomSelectPanel.h"
#include "events/shootouts/card/ShootoutsMainMenuTestCommand.h"
#include "events/shootouts/card/ShootoutsRoomSelectEntryPanel.h"
#include "events/shootouts/model/ShootoutsLogic.h"
#include "menu/header/HeaderCommand.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "services/EventLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/SponsorStrip.h"
#include "shop/gear/sponsors/SponsorshipCommand.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetExpandedString;

namespace {
using HoleGroup = MpGameIdentifier::HoleGroup;

// Returns the room for an index in the configuration, or null if the server doesn't offer the room.
const RiskPool* FindRoom(int detailIndex) {
  const auto& details = MobileConfigRepository::Vars().softCurrency.poolDetails;
  // The index comes from a deep link and may not fit the current configuration.
  if (detailIndex < 0 || detailIndex >= int(details.size())) return nullptr;
  // The result points into the list of rooms, so code that waits takes a copy of the room instead.
  return FindFirst(GameLogic::RiskPools(), &RiskPool::name, details[std::size_t(detailIndex)].serverSideName);
}

HoleGroup HoleGroupOf(const RiskPool& pool) {
  // Only the first option counts. One hole gives Random1 and nine give Any9; any other count, or
  // no option at all, gives Random3.
  const auto count = pool.HoleOptions().empty() ? std::nullopt : pool.HoleOptions().front().HoleCount();
  if (count == 1) return HoleGroup::Random1;
  return count == 9 ? HoleGroup::Any9 : HoleGroup::Random3;
}

constexpr const char* kAllCoins = "-1";  // in place of an entry fee

// For a stake of all coins, the configuration has a minimum.
bool CanPayStakeOf(const RiskPool& pool) {
  const std::int64_t coins = PlayerLogic::CurrentPlayer()->coins;
  // A fee of "500" needs at least 500 coins. A fee that isn't a number counts as 0, so anyone can
  // pay it.
  if (pool.entryFee != kAllCoins) return coins >= FromText<std::int64_t>(pool.entryFee).value_or(0);
  const auto* detail = FindFirst(MobileConfigRepository::Vars().softCurrency.poolDetails,
                                 &MobileConfig::PoolDetail::entryFee, pool.entryFee);
  // At least 1 even without a configured minimum, so a player with no coins can't stake all of
  // them.
  return coins >= std::max<std::int64_t>(detail ? detail->minStake : 0, 1);
}

// Whether the player takes part in the shootout, or can still join.
bool IsShootoutForPlayer(const ShootoutsNavSession& session) {
  return !session.IsPlayerNeedsToSelectSection() || session.model->activeShootoutData->shootout.isJoinable;
}

bool IsAgainstBot(const DeepLinkPtr& link) {
  // A tutorial link always means a bot, a plain room link only if it says so. A null link fails
  // both casts and gives false.
  if (std::dynamic_pointer_cast<CoinRoomFteDeepLink>(link)) return true;
  const auto room = std::dynamic_pointer_cast<CoinRoomDeepLink>(link);
  return room && room->playBot;
}
}  // namespace

Ref<MPCoinGameSelectionCommand> MPCoinGameSelectionCommand::Create(BaseCommand* parent, const DeepLinkPtr& deepLink) {
  const auto command = TypedBaseCommand::Create(parent);
  command->deepLink = deepLink;
  return command;
}

Routine MPCoinGameSelectionCommand::RunInternal() {
  // Loaded before the rooms because the panel takes the finished tile, or null, in its Init.
  co_await LoadShootoutTile();
  const bool hasRooms = co_await LoadRooms();
  // Holds for every way out that doesn't set another result, such as going back.
  result = Result::NoSelection;
  if (!hasRooms) co_return;
  ShowRooms();
  // Not awaited, so the rooms can be used while the division is still loading.
  StartRoutine(UpdateDivision());
  co_await EndOfFrame();  // until the tiles have their positions
  if (std::dynamic_pointer_cast<CoinRoomDeepLink>(deepLink)) {
    // False means that the linked room is closed or wasn't taken in the end; the player then
    // chooses from the rooms as usual.
    if (co_await FollowLinkToRoom()) co_return;
  } else if (deepLink && deepLink->allowFTE) {
    CheckFirstTime();
  }
  for (;;) {
    // A running guide has already centred its own room, so the list is left where it is.
    if (!fteCommand) roomSelectPanel->CenterObject();
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    if (co_await HandleClick(clicked)) co_return;
  }
}

// Returns when the tile is filled, when the shootout can't be shown, or when the player cancels the wait.
Routine MPCoinGameSelectionCommand::LoadShootoutTile() {
  if (!ShootoutsLogic::ShouldDisplayShootout()) co_return;
  // Creates the tile on the first call and returns the same one later. Setting shootoutTile also
  // ends the wait below.
  const auto getTile = [this] {
    if (!shootoutTile) shootoutTile = Own(ShootoutsRoomSelectEntryPanel::Create());
    return &*shootoutTile;
  };
  auto model = std::make_shared<ShootoutsModel>();
  model->activeShootoutId = SessionLogic::ActiveShootoutId();
  const auto follower = ShootoutsMainMenuTestCommand::Create(this, model, getTile);
  follower->Run();
  const MultiLoader::Shown progress(this, StringTable::GetString("webrequest.gettingrooms"));
  // Cancelling makes the follower exit, which ends the wait just as a failure would.
  progress.AllowCancel(follower, [follower = &*follower] { follower->Exit(); });
  // True while the follower has no result and is still waiting.
  const auto goesOn = [follower] { return follower->result.IsNone() && follower->Wait().KeepWaiting(); };
  co_await Until([=, this] { return shootoutTile || !goesOn(); });
  // The tile alone isn't enough: the follower may have ended after asking for it. If all is well,
  // it's left running beside the rooms.
  if (goesOn() && IsShootoutForPlayer(*follower->shootoutsNavSession)) co_return;
  follower->Destroy();
  // The field is emptied as well, so that the panel gets null and not a destroyed tile.
  if (shootoutTile) std::exchange(shootoutTile, nullptr)->gameObject->Destroy();
}

// The tutorial can't go on without the rooms, so it always tries again.
RoutineOf<bool> MPCoinGameSelectionCommand::LoadRooms() {
  for (;;) {
    const auto request = New<GetRiskPoolsRequest>();
    if (co_await Send(this, request, StringTable::GetString("webrequest.gettingrooms"))) {
      // Stored before returning, because the panel and FindRoom read the rooms from GameLogic.
      GameLogic::HandleRiskPoolUpdateRequest(*request->response);
      co_return true;
    }
    // After the mandatory tutorial a failure isn't repeated; the command ends with NoSelection.
    if (FTELogic::IsMandatoryFteComplete()) co_return false;
    co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("purchaseGenericErrorHeader"),
                                             GetExpandedString("fteCoinRoomDataError"),
                                             GetExpandedString("button.retry")));
  }
}

void MPCoinGameSelectionCommand::ShowRooms() {
  roomSelectPanel = OwnPanel(this, CreateRoomSelectPanel());
  clicks = roomSelectPanel->CreateClickListener();
  // A selection reported by the panel is fed in as a click, so HandleClick remains the single
  // place that handles both. The listener has to exist before this is registered.
  roomSelectPanel->OnPlayerSelection.Add(this,
                                         [this](RoomSelectEntryBase* entry) { clicks->FakeClick(entry->gameObject); });
  roomSelectPanel->Init(GameLogic::RiskPools(), shootoutTile);
}

// The league's week may have ended since the profile was loaded.
Routine MPCoinGameSelectionCommand::UpdateDivision() {
  const auto request = New<GetCoinsLeaderboardRequest>();
  // A failure or a negative division leaves the stored value and the display as they are.
  if (!co_await Send(this, request, inSilence) || request->response->division < 0) co_return;
  PlayerLogic::CurrentPlayer()->currentWeeklyDivision = request->response->division;
  roomSelectPanel->ShowDivision();
}

RoutineOf<bool> MPCoinGameSelectionCommand::FollowLinkToRoom() {
  // Kept apart from the member, which Choose clears when the coins don't suffice.
  const DeepLinkPtr link = deepLink;
  // The cast relies on RunInternal having checked the type of the link.
  const RiskPool* pool = FindRoom(std::static_pointer_cast<CoinRoomDeepLink>(link)->roomIndex);
  if (!pool) {
    Log(LogLevel::Error, "Unable to find risk pool for auto selection (Coin Game FTE)");
    roomSelectPanel->Activate(false);
    co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("purchaseGenericErrorHeader"),
                                             GetExpandedString("roomSelect.roomGone")));
    // Ends the command although nothing was chosen, so the caller gets NoSelection.
    co_return true;
  }
  if (!roomSelectPanel->IsOpen(*pool)) co_return false;
  co_return co_await Choose(*pool, link);
}

RoutineOf<bool> MPCoinGameSelectionCommand::HandleClick(Ref<GameObject> clicked) {
  const Ref<RoomSelectEntryBase> entry(clicked->Find<RoomSelectEntryBase>());
  // Entries are recognised by their component and come before the buttons, which are told apart by
  // name.
  if (entry) co_return co_await SelectEntry(entry);
  if (clicked->name == "Division_Status") {
    co_await ShowLeague();
    co_return false;
  }
  if (clicked->name == "Button_SponsorActivate" || clicked->name == "Button_NextSponsor" ||
      clicked->name == "Sponsorship_Active") {
    co_return co_await ShowSponsors();
  }
  // A wallet that was opened over the rooms keeps its own header.
  auto* header = HeaderCommand::Instance();
  if (header && !FindCommand<PurchaseFlowCommand>(header->gameObject)) header->RemoveCurrent();
  co_return true;
}

RoutineOf<bool> MPCoinGameSelectionCommand::SelectEntry(Ref<RoomSelectEntryBase> entry) {
  const auto* room = dynamic_cast<RoomSelectEntry*>(static_cast<RoomSelectEntryBase*>(entry));
  // An entry that isn't a coin room stands for the shootout. It ends the command in any case, but
  // without access to the landing page the result stays NoSelection.
  if (!room) {
    if (ShootoutsLogic::PlayerHasAccessToShootoutLandingPage()) result = Result::Shootout;
    co_return true;
  }
  // A copy, because Choose may wait for dialogs while the list of rooms changes.
  const RiskPool pool = room->riskPool;
  EventLogic::LogCoinsGameEvent("CoinRoomSelected", room->labelRoomName.at(0)->Text(), room->entryFee);
  co_return co_await Choose(pool, deepLink);
}

RoutineOf<bool> MPCoinGameSelectionCommand::ConfirmAllIn() {
  const std::string balance = StringHelper::GetCommaDelimitedNumber(PlayerLogic::CurrentPlayer()->coins);
  const auto dialog = ConfirmDialogCommand::Create(this, {balance});
  dialog->displayType = DialogDisplayType::AllInCoinGame;
  dialog->spendsOrDeletes = true;
  co_await Call(dialog);
  // Closing the dialog in another way than by confirming counts as a refusal.
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

RoutineOf<bool> MPCoinGameSelectionCommand::Choose(RiskPool pool, DeepLinkPtr link) {
  if (!CanPayStakeOf(pool)) {
    // The link is dropped, so a room picked after the purchase is no longer set against a bot
    // because of it.
    deepLink = nullptr;
    co_await BuyCoins();
    co_return false;
  }
  const bool isForAllCoins = pool.entryFee == kAllCoins;
  // Asked only after the minimum has been checked, so nobody confirms a stake that would then be
  // turned down.
  if (isForAllCoins && !co_await ConfirmAllIn()) co_return false;
  const HoleGroup holeGroup = HoleGroupOf(pool);
  // Keeps the room's courses that suit its number of holes. Without one there is nothing to play,
  // and the player returns to the rooms.
  const auto courses = MPLobbyLogic::GetValidCourseIds(pool.courseCodes, holeGroup);
  if (courses.empty()) {
    co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("purchaseGenericErrorHeader"),
                                             GetExpandedString("roomSelect.noCourse")));
    co_return false;
  }
  // Filled only after every check has passed, so a refused choice leaves selectedGame as it was.
  SelectedGame& game = selectedGame.emplace();
  game.holeGroup = holeGroup;
  game.entryFee = pool.entryFee;
  game.teeCode = pool.teeCode;
  game.name = pool.name;
  // The course for the name is picked at random from the valid ones, whereas the one for the
  // search is fixed by the quick play configuration.
  game.courseIdName = MPLobbyLogic::GetRandomItem(courses);
  game.courseIdSearch = MPLobbyLogic::Config().quickPlay.courseId;
  // A stake of all coins is never played against a bot, whatever the link says.
  game.playBot = !isForAllCoins && IsAgainstBot(link);
  if (game.playBot) FteEventLogic::LogCoinLobby();
  result = Result::Success;
  co_return true;
}

// Returns to the rooms, whatever the player buys.
Routine MPCoinGameSelectionCommand::BuyCoins() {
  roomSelectPanel->Activate(false);
  ShowGuide(false);
  const auto flow = PurchaseFlowCommand::CreateForShortBalance(this, InAppSubPanel::Coins);
  flow->disableParentOnSaveAccountPrompt = false;
  co_await Call(flow);
  // The panel comes back before the guide, because ShowGuide keeps the guide hidden while the
  // panel is inactive.
  roomSelectPanel->Activate(true);
  ShowGuide(IsRunning());
}

Routine MPCoinGameSelectionCommand::ShowLeague() {
  roomSelectPanel->Activate(false);
  co_await Call(CoinsLeaderboardCommand::Create(this));
  // The league screen may have stored a new division, so the display is renewed before the panel
  // reappears.
  roomSelectPanel->ShowDivision();
  roomSelectPanel->Activate(true);
}

RoutineOf<bool> MPCoinGameSelectionCommand::ShowSponsors() {
  using Sponsors = SponsorshipCommand::Result;
  roomSelectPanel->Activate(false);
  // The guide is ended, not just hidden, since the visit can change which guide is due.
  // CheckFirstTime decides anew afterwards.
  EndGuide();
  const auto header = HeaderCommand::Instance();
  // Remembered so that the header can be suspended again if the player returns to the rooms.
  const bool wasSuspended = header && header->IsSuspended();
  const auto sponsors = co_await Call(SponsorshipCommand::Create(this, {}));
  if (sponsors->result == Sponsors::CountryClub || sponsors->result == Sponsors::Zazuraz) {
    // The player is leaving for another screen, so the header is resumed whatever its earlier
    // state.
    ResumeMany({HeaderCommand::Instance()});
    result = sponsors->result == Sponsors::CountryClub ? Result::CountryClub : Result::Zazuraz;
    co_return true;
  }
  if (wasSuspended) SuspendMany({HeaderCommand::Instance()});
  roomSelectPanel->InitSponsor();
  roomSelectPanel->Activate(true);
  CheckFirstTime();
  co_return false;
}

void MPCoinGameSelectionCommand::OnSuspend() { ShowGuide(false); }
void MPCoinGameSelectionCommand::OnResume() { ShowGuide(true); }
void MPCoinGameSelectionCommand::ShowGuide(bool isShown) {
  // Resuming the command doesn't bring the guide back while another screen has the panel hidden.
  if (fteCommand) fteCommand->ShowPanel(isShown && roomSelectPanel->gameObject->IsActive());
}

// ---- The tutorial
void MPCoinGameSelectionCommand::CheckFirstTime() {
  if (IsGuideRunning()) return;
  const auto create = std::dynamic_pointer_cast<CreateMPGameDeepLink>(deepLink);
  if (create && create->omitFTE) return;
  const auto link = std::dynamic_pointer_cast<CoinRoomFteDeepLink>(deepLink);
  // The sponsor guide goes first. The room guide follows only if that one didn't start and the
  // link is one of the tutorial.
  if (!StartSponsorGuide(link.get()) && link) StartRoomGuide(*link);
}

bool MPCoinGameSelectionCommand::StartSponsorGuide(const CoinRoomFteDeepLink* link) {
  if (!FTELogic::ShowSponsorFte()) return false;
  if (SponsorLogic::SponsorActiveOrInCoolDown()) {
    // With a sponsor active or cooling down there is nothing to teach, so the step is recorded as
    // done. Returning false lets the room guide start.
    SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Sponsorship)->RunAndDestroy();
    return false;
  }
  // Without a tutorial link no room is centred or locked, but the guide still runs.
  if (const RiskPool* room = link ? FindRoom(link->roomIndex) : nullptr) {
    roomSelectPanel->CenterOnFteRoom(*room);
    roomSelectPanel->LockNonFteRooms(*room);
    // The room itself is disabled too while the sponsor is explained; the room guide passes false
    // here.
    roomSelectPanel->DisableFteRoom(*room, true);
  }
  RunGuide(PointerTours::ActivateSponsor(roomSelectPanel->sponsorStrip->buttonSponsorActivate->gameObject));
  return true;
}

void MPCoinGameSelectionCommand::StartRoomGuide(const CoinRoomFteDeepLink& link) {
  const RiskPool* room = FindRoom(link.roomIndex);
  GameObject* reference = room ? roomSelectPanel->FTEReference(*room) : nullptr;
  // Without the room or its place in the panel the guide would have nothing to point at, so
  // nothing is locked either.
  if (!reference) return;
  roomSelectPanel->CenterOnFteRoom(*room);
  roomSelectPanel->LockNonFteRooms(*room);
  roomSelectPanel->DisableFteRoom(*room, false);
  // The tour is told whether the player can pay, by the same check that Choose makes on the tap.
  RunGuide(PointerTours::CoinRoom(reference, roomSelectPanel->fteSponsorReminder, CanPayStakeOf(*room)));
}

// The league can't be opened while the guide is running.
void MPCoinGameSelectionCommand::RunGuide(const FTEPointerCommand::Tour& tour) {
  fteCommand = FTEPointerCommand::Create(this, tour);
  roomSelectPanel->buttonLeaderboard->SetEnabled(false);
  fteCommand->Run();
}
void MPCoinGameSelectionCommand::EndGuide() {
  // Can be called without a guide, as happens each time the sponsors are opened outside the
  // tutorial.
  if (!fteCommand) return;
  fteCommand->Destroy();
  // Cleared so that the main loop centres the rooms again and ShowGuide doesn't touch a destroyed
  // guide.
  fteCommand = nullptr;
  roomSelectPanel->buttonLeaderboard->SetEnabled(true);
}
