#pragma once
#include <string>

#include "play/shot/messages/ShotMessage.h"

struct HioChallengeResult;
struct ShotResult;

// The messages about the active player's last shot. They are empty if there is no shot or nothing to say.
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

bool PlaysHolesOut();  // true for games in which every hole is played into the cup and scored
bool HasLostBallBeenFound();
bool LastShotIsBirdie();
bool IsSuspenseShot(const ShotResult& shot);  // ends close enough for the heartbeat effect
std::string HoleInOneMessage(const HioChallengeResult& result);
}  // namespace PostShotLogic
