#pragma once
#include <string>
#include <vector>

#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"

class OptionSelectorGameModeRotary;
struct GameModeData;

// The choices of games against others: each fills the selector of one setting with its values, as players read them,
// and with the names of their pictures. `Refresh…` fills it anew for another course or mode. What a selector shows
// while ranked rules hold comes with it: names, as the definitions have them.
namespace GameModeSettings {
std::string Any();  // the value that accepts all others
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
// The custom ones stand first.
void CreateShotTimer(OptionSelectorGameModeRotary& selector, const GameModeData& data,
                     const std::vector<CustomGameModeSetting>& customSettings = {});
void CreateTimeOutsAllowedOption(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void CreateApparelBonusAllowedOption(OptionSelectorGameModeRotary& selector, const GameModeData& data);
void CreateSetOfTheWeekOption(OptionSelectorGameModeRotary& selector, const GameModeData& data);

bool IsChallengeAllowed();                // whether the player may play for credits
std::string Header(std::string rawText);  // a title, which stands above its values here

float GetGreenSpeedValue(const std::string& greenSpeed);  // by the speed's name
float GetGreenSpeedRank(const std::string& greenSpeed);   // what it adds to a game's difficulty; 0 if it isn't listed
}  // namespace GameModeSettings
