#include "clubs/passes/CountryClubUsePassCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/passes/CC_UsePassActivationPanel.h"
#include "clubs/passes/CC_UsePassPanel.h"
#include "clubs/passes/ClubPurchase.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "net/api/clubs/GetCCEventResultsRequest.h"
#include "net/api/clubs/SetUsePassRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "options/OptionsScreens.h"
#include "options/SaveOptionsCommand.h"
#include "services/EventLogic.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/PassItem.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<CountryClubUsePassCommand> CountryClubUsePassCommand::Create(BaseCommand* parent, double secondsToAnswer) {
  const auto command = TypedBaseCommand::Create(parent);
  command->secondsToAnswer = secondsToAnswer;
  return command;
}

bool CountryClubUsePassCommand::CanUsePass() {
  const auto session = GameLogic::LocalMultiplayerSession();
  if (!session || !GameLogic::Round().hasExtras || !CurrentSwing().usesGear) return false;
  const bool isPractice = GameLogic::Game().GetGameMode() == GameMode::Practice;
  if (isPractice && !GameLogic::IsCoinGame()) return false;  // Practice games earn the club nothing.
  const bool isUsed = session->usedCountryClubPass || session->usedSuperPass;
  const bool hasBegun = GameLogic::CurrentHoleIndex() > 0 || session->totalScore != 0 || session->GetLastShotResult();
  return !isUsed && !hasBegun && session->player->csCountryClubId != 0;
}

Routine CountryClubUsePassCommand::RunInternal() {
  const Ref<BaseCommand> self(this);
  endsAt = Clock::Time() + secondsToAnswer;
  if (GameLogic::IsMultiplayer()) StartRoutine(CountDown());
  const auto club = co_await ClubLoading::Club(self, CCLogic::GetClubId());
  if (!club) co_return;
  co_await OptionsScreens::LoadPassItem(self);
  if (!*ZazUrazLogic::cachedPassItem) co_return;
  if (GameLogic::IsBattle() && GameLogic::Game().battleId.empty() && !co_await FindBattle(club)) co_return;
  const bool hasChoice = GameLogic::IsBattle() && GameLogic::Game().isSuperPassAvailable;
  const bool isSettled = !hasChoice && co_await UseAutomatically();
  if (!isSettled && !isBattleOver) co_await Ask(club);
}

RoutineOf<bool> CountryClubUsePassCommand::FindBattle(std::shared_ptr<const CountryClubData> club) {
  if (club->clubEvents.empty() || !club->clubEvents.front().battleOn) co_return false;
  const auto request = New<GetCCEventResultsRequest>();
  request->eventId = club->clubEvents.front().countryClubEventId;
  const SendOptions options{.message = GetString("webrequest.gettingResults"),
                            .shouldShowFailure = Except(ServerError::NoClashExistsForEventId)};
  if (!co_await Send(this, request, options)) co_return false;
  const BattleResult* battle = request->response->GetCurrentBattle();
  if (battle) GameLogic::Game().battleId = battle->battleId;
  co_return battle != nullptr;
}

// Returns whether a pass was used. If not, the player is asked.
RoutineOf<bool> CountryClubUsePassCommand::UseAutomatically() {
  const auto option = OptionsLogic::PassOption();
  const bool hasPass = PlayerLogic::CurrentPlayer()->passCount > 0;
  const bool canBuy = option == OptionsLogic::AutoActivateOption::PurchaseUse &&
                      PlayerLogic::CurrentPlayer()->credits >= ZazUrazLogic::GetPassPrice();
  if (option == OptionsLogic::AutoActivateOption::None || (!hasPass && !canBuy)) co_return false;
  co_await (hasPass ? Use(PassType::Pass) : BuyAndUse());
  if (result != Result::PassUsed) co_return false;
  const auto notice = OwnPanel(this, CreateCC_UsePassActivationPanel());
  co_await notice->AnimateInAndWait(!hasPass);
  co_return true;
}

Routine CountryClubUsePassCommand::Ask(std::shared_ptr<const CountryClubData> club) {
  const auto usePassPanel = OwnPanel(this, CreateCC_UsePassPanel());
  usePassPanel->Init(*club);
  const auto clicks = usePassPanel->CreateClickListener();
  clicks->EnableDeviceKeys();
  if (GameLogic::IsMultiplayer()) usePassPanel->ShowTimer(endsAt - Clock::Time());
  co_await clicks;
  clicks->DisableDeviceKeys();

  usePassPanel->Hide(true);
  const std::string clicked = clicks->Pop()->name;
  if (clicked == "ButtonUsePass") co_await Use(PassType::Pass);
  if (clicked == "ButtonUseSuperPass") co_await Use(PassType::SuperPass);
  if (clicked == "ButtonBuyPass") co_await BuyAndUse();
  SaveOptionsCommand::SendUnsent();  // in the background
}

// Ends the prompt when the time is up, as the other players are waiting. Only a running request may finish first.
Routine CountryClubUsePassCommand::CountDown() {
  constexpr double longestAnswer = 10;
  co_await Seconds(secondsToAnswer);
  co_await Until([this, answer = Seconds(longestAnswer)] { return !isUsingPass || !answer.KeepWaiting(); });
  Exit();
}

static std::string ContextOfGame() {
  if (GameLogic::IsInTurfWarGame()) return "TurfWarH2H";
  if (CCLogic::TurfWarState() == TurfWarData::TurfWarState::CallToArms && !CCLogic::hasActiveClashAndTurfState()) {
    return "TurfWarCallToArms";
  }
  return GameLogic::IsBattle() ? "CCEvent" : "Default";
}

Routine CountryClubUsePassCommand::Use(PassType type) {
  const bool isSuper = type == PassType::SuperPass;
  const auto request = New<SetUsePassRequest>(type, GameLogic::Game().gameId, GameLogic::Game().battleId);
  const auto passes = [player = PlayerLogic::CurrentPlayer(), isSuper]() -> std::int32_t& {
    return isSuper ? player->superPassCount : player->passCount;
  };
  const std::int32_t before = passes();
  isUsingPass = true;
  const bool isUsed =
      co_await Send(this, request, GetString(isSuper ? "webrequest.usesuperpass" : "webrequest.usepass"));
  isUsingPass = false;
  isBattleOver = request->errorCode == ServerError::ClashClosed;
  if (!isUsed) co_return;
  result = Result::PassUsed;
  const auto session = GameLogic::LocalMultiplayerSession();
  (isSuper ? session->usedSuperPass : session->usedCountryClubPass) = true;
  passes() = std::min(passes(), std::max(before - 1, 0));
  EventLogic::LogMobileRegistration(isSuper ? "CountryClubSuperPassUsed" : "CountryClubPassUsed", "CountryClubTickets",
                                    ContextOfGame(), purchaseComplete ? "1" : "0");
}

// No pass is sold if the battle ended while the prompt was open.
Routine CountryClubUsePassCommand::BuyAndUse() {
  isBattleOver = GameLogic::IsBattle() && GameLogic::Game().ccBattleEventEndDate <= SteadyNow();
  if (isBattleOver) {
    co_await Call(
        ErrorDialogCommand::Create(this, GetString("clash.EventClosedTitle"), GetString("error.text.inactiveEvent")));
    co_return;
  }
  if (PlayerLogic::CurrentPlayer()->credits < ZazUrazLogic::GetPassPrice()) {
    co_return co_await ShortBalance::Tell(Ref<BaseCommand>(this), false);
  }
  co_await Call(PurchaseFlowCommand::Create(this, PurchaseCountryClubPassInGame()));
  if (purchaseComplete) co_await Use(PassType::Pass);
}

FeaturePurchase CountryClubUsePassCommand::PurchaseCountryClubPassInGame() {
  FeaturePurchase purchase{.whenShort = FeaturePurchase::WhenShort::Fails, .subtracts = false};
  purchase.report = [this](bool isBought) { purchaseComplete = isBought; };
  const auto& pass = *ZazUrazLogic::cachedPassItem;
  if (!pass || !pass->item) return purchase;
  const auto request = New<PurchaseItemRequest>(ToText(pass->item->id));
  if (pass->itemGroupItems.size() == 1) request->groupKey = pass->itemGroupItems.front().itemGroupKey;
  purchase.request = request;
  purchase.progressText = StringTable::GetFormattedString("PurchaseItem", pass->item->name);
  purchase.price = pass->item->price;
  return purchase;
}
