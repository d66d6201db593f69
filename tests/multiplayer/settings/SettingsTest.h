#pragma once
#include "account/session/SessionLogic.h"
#include "multiplayer/settings/GameModeSettingsCommand.h"
#include "multiplayer/settings/GameModeSettingsPanel.h"
#include "net/api/multiplayer/GetChallengeValuesRequest.h"
#include "play/world/course/CourseLogic.h"
#include "shop/catalogue/ShoppingTest.h"

// The settings screen of a game with others, opened at home.
struct SettingsTest : ShoppingTest {
  using PlayerMode = GameModeData::PlayerMode;
  std::shared_ptr<GameModeData> data = std::make_shared<GameModeData>();
  Ref<GameModeSettingsCommand> screen;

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
  }
  void Open(GameType gameType, PlayerMode playerMode) {
    Load(gameType, playerMode);
    screen = GameModeSettingsCommand::Create(nullptr, data);
    screen->Run();
    Pass(0.5);
  }

  using Selector = OptionSelectorGameModeRotary;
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
  std::string Chosen(const std::string& name) { return Row(name) ? Row(name)->Selection() : "(hidden)"; }
};
