#pragma once
#include <string>

#include "play/shot/messages/ShotMessage.h"

struct HioChallengeResult;
struct ShotResult;

// What there is to say about the active player's last shot. Without one, or with nothing to say, messages are empty.
namespace PostShotLogic {
ShotMessage GetLieMessage();
ShotMessage CompletedHole();
ShotMessage GetScoreNickname();
ShotMessage ScoreNickname(int score, int par);
ShotMessage DeterminePracticePuttingMessage();
ShotMessage CompletedVelMoraGame();

// Who won the hole, once it is complete
ShotMessage MatchPlayCompletedHole();
ShotMessage AltShotCompletedHole();
ShotMessage SkinsStatusScoreMessage();
ShotMessage SkinsStatusSkinMessage();

bool PlaysHolesOut();  // the game is of a kind in which a hole ends in the cup and has a score
bool HasLostBallBeenFound();
bool LastShotIsBirdie();
bool IsSuspenseShot(const ShotResult& shot);  // ends close enough for a heartbeat
std::string HoleInOneMessage(const HioChallengeResult& result);
}  // namespace PostShotLogic
