#pragma once
#include <optional>

#include "account/SignInScreens.h"
#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"

class Graphics;
struct GameSession;
struct ShotParameters;

// The whole client, playing against its own local server as a player would. Nothing is drawn but for `Photograph`.
//
//   TEST_F(Putting, …) {
//     StartRound();               // Robin stands on the first tee, and the meter waits
//     PlayShot("feet=12");        // whatever the swing, the server ends it there
//     Photograph("first-putt");   // build/check/pictures/first-putt.png
//   }
//
// PICTURE_WIDTH=1334 in the environment makes the server paint its views in full size, which takes seconds each.
// Without it, ball and flagstick look too large: they keep a least size in the pixels of the view.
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

  // Starting. Whoever hasn't signed in by then is Robin.
  void StartClient(const std::string& name = "Robin", const std::string& password = "green18");
  void GoHome();
  void BeginRound(const Round& round);  // its loading has begun
  void StartRound(const Round& round);  // and the first shot is set up, or the hole information is shown
  void StartRound() { StartRound({}); }
  void KillClient();  // nothing is left but the player's files
  void KillClientAndStartAgain();

  // Playing. `order` tells the server where the ball ends: "end=cup", "feet=2", "surface=Water".
  bool IsMeterReady();
  void AwaitShotSetup();
  void Swing(float power = 1);  // pulls, lets go, and taps in the middle of the zones
  void TapInMiddle();           // once the bar runs down
  void AwaitBallAtRest();       // the next shot is set up, or the hole is over
  void PlayShot(const std::string& order = {}, float power = 1);
  void CloseCard();  // as soon as it lets the player go on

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
  int CountOf(const std::string& text);  // labels that are seen and have it in them
  bool Reads(const std::string& text) { return CountOf(text) > 0; }
  void AwaitText(const std::string& text, Place place = Place::current());
  void ExpectNoTextIsCut();
  void Pass(double seconds, Place place = Place::current());
  void PressBack();
  // Faster than a player sees it, but slowly enough for every step of a flow.
  void RunUntil(const std::function<bool()>& condition, Place place = Place::current());
  void AwaitEndOfPatience();  // the client's, with an answer that the server holds back
  void Photograph(const std::string& name, int width = 1334, int height = 750);

  static GameSession& Game();
  static ShotParameters& Shot();

 private:
  bool isStarted = false;
  std::unique_ptr<Graphics> graphics;
  Event<void()> drawing;  // the world's, while it is switched off
};
