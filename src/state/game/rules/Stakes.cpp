#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/messages/ShotMessage.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "ui/look/ColorLogic.h"

namespace {
struct FinalShot {
  NextShotPotential potential;
  const char* text;
  Color color;
};
constexpr FinalShot finalShots[] = {
    {NextShotPotential::PuttToWin, "ShotResult.PuttToWin", ColorLogic::FinalShotWin},
    {NextShotPotential::PuttToTie, "ShotResult.PuttTie", ColorLogic::FinalShotTie},
    {NextShotPotential::ChipToTie, "ShotResult.ChipTie", ColorLogic::FinalShotTie},
};
}  // namespace

namespace GameLogic {
bool ShouldDisplayFinalHoleMessage() {
  if (!SessionLogic::InGame() || IsTieBreakerShot() || IsInPracticePutting() || IsWinnerCircleGame()) return false;
  const GameSession& game = Game();
  const int holes = int(game.holeSessions.size());
  if (holes == 1 || game.gameType == GameType::FteDrivingRange) return false;
  const auto own = LocalMultiplayerSession();
  return own && game.CurrentHoleOf(*own).IsUnplayed() && (ShouldDisplayDormie() || game.currentHoleIndex == holes - 1);
}

bool ShouldDisplayDormie() {
  return IsMatchPlay() &&
         ActiveSession().GetNumberOfUnfinishedHoles() == std::abs(ActiveSession().matchPlayScoreDifferential) + 1;
}

NextShotPotential GetNextShotPotential() {
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto next = room ? RavorerLogic::FindActorByNum(*room, Game().nextUserActorNum) : nullptr;
  return next && PlayerLogic::PlayerIsYou(next->userId) ? Game().nextShotPotential : NextShotPotential::None;
}

bool NextShotPotentialEnabled() { return MobileConfigRepository::Vars().multiplayer.nextShotPotentialDisplayEnabled; }

Ref<ShotFeedbackEntry> GetFinalShotMessage(ShotFeedbackEntry* entryTemplate, GameObject* parent) {
  if (!HasMultiplePlayers()) return nullptr;
  const auto* shot = std::ranges::find(finalShots, GetNextShotPotential(), &FinalShot::potential);
  if (shot == std::end(finalShots)) return nullptr;

  ShotMessage message;
  message.mainMessage = StringTable::GetString(shot->text);
  message.messageColor = shot->color;
  const auto entry = Instantiate(entryTemplate, parent);
  entry->Init(message);
  Game().nextShotPotential = NextShotPotential::None;
  return entry;
}
}  // namespace GameLogic
