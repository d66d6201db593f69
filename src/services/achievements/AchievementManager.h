#pragma once
#include "services/achievements/AchievementProvider.h"

// Mirrors awards and career earnings to the platform's game service. Before `Create` every call does nothing.
namespace AchievementManager {
void Create();

bool IsAvailable();  // whether the player is signed in to the game service
bool IsAuthenticateInProgress();
void AuthenticatePlayer();
Routine AuthenticateUserWithProvider(Ref<BaseCommand> parent);  // asks the player for permission the first time

void ReportAchievement(const Award& award);
void ReportScore(const std::string& leaderboardName, double score);
void ReportCareerEarning();
void ShowView(AchievementProvider::VIEW view);
}  // namespace AchievementManager
