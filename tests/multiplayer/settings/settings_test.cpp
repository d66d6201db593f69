#include "multiplayer/settings/SettingsTest.h"

#include "engine/ui/touch/UiInput.h"
#include "multiplayer/settings/GameModeSettings.h"

TEST_F(SettingsTest, Looks) {
  Open(GameType::MatchPlay, PlayerMode::Host);
  Look("lobby-settings");
  Turn("001_GameMode");
  Look("lobby-settings-challenge");
  Turn("001_GameMode");
  Look("lobby-settings-scored");
  std::cout << Chosen("011_Hole Locations") << "|" << Chosen("012_Tees") << "|" << Chosen("013_Green Speed") << "|"
            << Chosen("014_Wind Speed") << std::endl;
  UiInput::Click(Seen("ButtonCourse"));
  Look("lobby-courses");
}
