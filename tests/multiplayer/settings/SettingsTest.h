/*
 * Puts the settings screen on stage for the tests. Open loads the courses and challenge amounts,
 * hides the play menu and runs the settings command on data, which the test keeps sharing with the
 * screen. After that the helpers turn rotary rows or type a wager, let some time pass, and read
 * the shown texts back, so Open has to come first.
 */
#pragma once
#include "core/strings/EnumConverter.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/TopMenuPlayPanel.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "multiplayer/settings/GameModeSettingsCommand.h"
#include "multiplayer/settings/GameModeSettingsPanel.h"
#include "net/api/multiplayer/GetChallengeValuesRequest.h"
#include "play/world/course/CourseLogic.h"
#include "shop/catalogue/ShoppingTest.h"
#include "state/session/SessionLogic.h"

// The settings screen of a game with others, in front of the play menu.
struct SettingsTest : ShoppingTest {
  using PlayerMode = GameModeData::PlayerMode;
  std::shared_ptr<GameModeData> data = std::make_shared<GameModeData>();
  Ref<GameModeSettingsCommand> screen;

  // The replies must be in before the screen is created, because it gets data with the courses
  // already filtered for match play, whatever the game type.
  void Load(GameType gameType, PlayerMode playerMode) {
    Arrive();
    const auto courses = New<GetCourseListRequest>();
    Send(courses);
    data->courseData = CourseLogic::FilteredMatchPlayCourses(courses->response->courseData);
    const auto amounts = New<GetChallengeValuesRequest>();
    Send(amounts);
    SessionLogic::SetChallengeValues(*amounts->response);
    data->gameType = gameType;
    data->playerMode = playerMode;
    BaseCommand::FindCommand<TopMainMenuCommand>(BaseCommand::Root())
        ->DispatchDeepLink(std::make_shared<TopMenuPlayDeepLink>());
    Await<TopMenuPlayPanel>();
    Pass(1);
    Find<TopMenuPlayPanel>()->Hide(true);
  }
  void Open(GameType gameType, PlayerMode playerMode) {
    Load(gameType, playerMode);
    screen = GameModeSettingsCommand::Create(nullptr, data);
    screen->Run();
    Pass(0.5);
  }

  using Selector = OptionSelectorGameModeRotary;
  // Gives null for a row that is not seen. Chosen turns that into "(hidden)", but Turn needs a
  // visible row.
  Selector* Row(const std::string& name) {
    GameObject* row = Seen(name);
    return row ? row->Find<Selector>() : nullptr;
  }
  void Turn(const std::string& name, int steps = 1) {
    for (; steps > 0; --steps) {
      UiInput::Click(Row(name)->gameObject->FindByName("ButtonRight"));
      Pass(0.3);
    }
  }
  bool CanCreate() { return Seen("ButtonCreateGame")->Find<Button>()->IsEnabled(); }
  void TypeWager(const std::string& text) {
    Seen("InputWager")->Find<TextInput>()->SetValue(text);
    Pass(0.1);
  }
  // Joins the texts of three labels, as in "200 - 40 = 160"; nothing is calculated here.
  std::string Amounts() {
    const auto read = [&](const char* label) { return Seen(label)->Find<Label>()->Text(); };
    return read("challengeAmount") + " - " + read("fee") + " = " + read("totalAmount");
  }
  std::string Chosen(const std::string& name) { return Row(name) ? Row(name)->Selection() : "(hidden)"; }
};
