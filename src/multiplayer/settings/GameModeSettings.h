#pragma once
#include <string>
#include <vector>

#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"

class OptionSelectorGameModeRotary;
struct GameModeData;

// Fills the selectors of a custom game's settings. `Refresh…` fills a selector again after the course or mode has
// changed. The `ranked…` parameters are the values shown while ranked rules apply.
namespace GameModeSettings {
std::string Any();  // the value that leaves a setting open
std::string On();
std::string Off();

void CreateGameModeOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void CreateHoleOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void RefreshHoleOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void CreateHoleLocationOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data,
                               const std::string& rankedPin);
void RefreshHoleLocationOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data,
                                const std::string& rankedPin);
void CreateTeeOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data, const std::string& rankedTee);
void RefreshTeeLocationOptions(OptionSelectorGameModeRotary& selector, const GameModeData& data,
                               const std::string& rankedTee);
void CreateWindOption(OptionSelectorGameModeRotary& selector, const GameModeData& data, WindSpeed rankedWind);
void CreateGreenOption(OptionSelectorGameModeRotary& selector, const GameModeData& data, GreenSpeed rankedSpeed);
void CreatePlayerRankOption(OptionSelectorGameModeRotary& selector, const GameModeData& data, bool isChallenge);
void RefreshPlayerRankOption(OptionSelectorGameModeRotary& selector, const GameModeData& data, bool isChallenge);

struct CustomGameModeSetting {
  std::string value, displayValue, urlValue;
};
// `customSettings` come first in the list.
void CreateShotTimer(OptionSelectorGameModeRotary& selector, const GameModeData& data,
                     const std::vector<CustomGameModeSetting>& customSettings = {});
void CreateTimeOutsAllowedOption(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void CreateApparelBonusAllowedOption(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void CreateSetOfTheWeekOption(OptionSelectorGameModeRotary& selector, const GameModeData& data);

bool IsChallengeAllowed();                // whether the player may play for credits
std::string Header(std::string rawText);  // a title without its colon

float GetGreenSpeedValue(const std::string& greenSpeed);  // by the speed's name
float GetGreenSpeedRank(const std::string& greenSpeed);   // what it adds to a game's difficulty; 0 if it isn't listed
}  // namespace GameModeSettings
