#pragma once
#include <optional>

#include "account/SignInScreens.h"
#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"

class Graphics;
struct GameSession;
struct ShotParameters;

// The whole client, playing against its own local server as a player would. Only `Photograph` draws anything.
//
//   TEST_F(Putting, …) {
//     StartRound();               // Robin stands on the first tee, and the meter waits
//     PlayShot("feet=12");        // whatever the swing, the server ends the shot there
//     Photograph("first-putt");   // build/check/pictures/first-putt.png
//   }
//
// PICTURE_WIDTH=1334 in the environment makes the server paint its views in full size, which takes seconds for each
// view. In smaller views the ball and the flagstick look too large, because they have a minimum size in pixels.
struct RoundTest : SignInScreens {
  struct Round {
    std::string courseId = "LARK", holes = "front_9";
    GameType gameType = GameType::StrokePlay;
    GameMode gameMode = GameMode::Practice;
    std::string teeId = "Tee_1", pinId = "Easy";
    WindSpeed windSpeed = WindSpeed::DeadCalm;
    std::optional<std::string> tournamentId{};
    bool showsHoleInfo = false;
  };

  RoundTest();
  ~RoundTest() override;

  // Starting. By default, Robin signs in.
  void StartClient(const std::string& name = "Robin", const std::string& password = "green18");
  void GoHome();
  void BeginRound(const Round& round);  // returns when loading has begun
  void StartRound(const Round& round);  // returns when the first shot is set up, or the hole information is shown
  void StartRound() { StartRound({}); }
  void KillClient();  // keeps only the player's files
  void KillClientAndStartAgain();

  // Playing. `order` tells the server where the ball ends: "end=cup", "feet=2", "surface=Water".
  bool IsMeterReady();
  void AwaitShotSetup();
  void Swing(float power = 1);  // pulls, lets go, and taps in the middle of the zones
  void TapInMiddle();           // once the bar runs down
  void AwaitBallAtRest();       // until the next shot is set up, or the hole is over
  void PlayShot(const std::string& order = {}, float power = 1);
  void CloseCard();  // as soon as the card can be closed

  // Looking
  template <class T>
  T* Find() {
    T* found = world.Root()->FindInChildren<T>();
    return found && !found->gameObject->IsMarked() ? found : nullptr;
  }
  template <class T>
  T* Await(Place place = Place::current()) {
    RunUntil([&] { return Find<T>() != nullptr; }, place);
    return Find<T>();
  }
  int CountOf(const std::string& text);  // visible labels that contain the text
  bool Reads(const std::string& text) { return CountOf(text) > 0; }
  void AwaitText(const std::string& text, Place place = Place::current());
  void ExpectNoTextIsCut();
  void Pass(double seconds, Place place = Place::current());
  void PressBack();
  // Runs faster than real time, but slowly enough for every step of a flow.
  void RunUntil(const std::function<bool()>& condition, Place place = Place::current());
  void AwaitEndOfPatience();  // until the client gives up on a reply that the server holds back
  void Photograph(const std::string& name, int width = 1334, int height = 750);

  static GameSession& Game();
  static ShotParameters& Shot();

 private:
  bool isStarted = false;
  std::unique_ptr<Graphics> graphics;
  Event<void()> drawing;  // the world's drawing, while it is switched off
};
