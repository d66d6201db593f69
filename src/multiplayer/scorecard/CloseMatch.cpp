/*
 * Decides after a match whether to suggest a ball as a gift, runs the gift, and sends word when
 * the player leaves the chat. In coin games GiveBall stores the date of a suggested gift, which
 * IsCoolingDown reads when ShouldSuggestGift is next asked.
 */
#include "multiplayer/scorecard/CloseMatch.h"

#include "core/strings/StringTable.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/records/ActorData.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/game/RavorerGame.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"

namespace CloseMatch {

static bool IsCoolingDown() {
  static constexpr double giftBallScoreCooldownTime = 8;  // hours
  // Without a stored date there is no cooldown. After 7.5 hours it still holds, after 8.5 it is
  // over.
  return PlayerLogic::HasGiftingCooldownDate() &&
         (DateTime::UtcNow() - PlayerLogic::GetGiftingCoolDownDate()).TotalHours() <= giftBallScoreCooldownTime;
}

bool ShouldSuggestGift(const ScoreCardCommand::Balls& balls) {
  static constexpr int giftBallScoreThreshhold = 3, giftBallCoinGameScoreThreshhold = 1;
  const bool isPossible = SessionLogic::IsSessionComplete() && PlayerLogic::CurrentPlayer()->tier != Tier::Hack &&
                          !SwingDeviceManager::IsDeviceMode() && !balls.empty() && GameLogic::MultiplayerCount() == 2;
  // Must come before the scores are read, because the remote session below is that of a match
  // between two.
  if (!isPossible) return false;
  const int difference = std::abs(GameLogic::LocalMultiplayerSession()->totalScore -
                                  GameLogic::RemoteMultiplayerSessionFor2GameMatch().totalScore);
  // Totals of 70 and 73 differ by 3, which is close enough here. In a coin game the difference may
  // be 1 at most, and the cooldown must be over.
  if (!GameLogic::IsCoinGame()) return difference <= giftBallScoreThreshhold;
  return difference <= giftBallCoinGameScoreThreshhold && !IsCoolingDown();
}

Routine GiveBall(Ref<BaseCommand> parent, ScoreCardCommand::Balls balls, bool showError) {
  const auto gifting = MPGiftingCommand::Create(parent);
  gifting->playerEquippedBalls = std::move(balls);
  gifting->showError = showError;
  co_await Call(gifting);
  // Without showError the gift was the game's idea. One that the player asked for doesn't start
  // the cooldown.
  const bool wasSuggested = !showError && gifting->giftingAction.itemId != Guid();  // no id: the ball isn't for sale
  if (wasSuggested && GameLogic::IsCoinGame()) PlayerLogic::MarkGiftingCoolDownDate();
}

void LeaveChat() {
  const auto request = New<SetPropertyRequest>(
      SetPropertyRequest::Target::LocalPlayer, SetPropertyRequest::Action::Update,
      NamedValues{{RavorerActor::kPropertyChatSession, MpPlayerChatStateHelper::Encode(MpPlayerChatState::Exited)}},
      true);
  const auto runner =
      ExecuteRequestCommand::Create(nullptr, request, StringTable::GetString("webrequest.exitChatSession"));
  // The runner has no parent to end it, so it is destroyed here whether the request succeeded or
  // not. Only an Ok reply has its events passed on.
  runner->onComplete.Add(runner, [&answered = *request](BaseCommand* sent) {
    if (answered.state == Request::State::Ok) RavorerRequestHandler::Instance().DispatchEvents(answered.GetEventList());
    sent->Destroy();
  });
  runner->Run();
}

}  // namespace CloseMatch
