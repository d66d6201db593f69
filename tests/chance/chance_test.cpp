#include <pugixml.hpp>
#include <random>
#include <set>

#include "Paths.h"
#include "app/start/Bootstrap.h"
#include "chance/Account.h"
#include "chance/Deeds.h"
#include "chance/DevelopersWindows.h"
#include "chance/Doors.h"
#include "chance/Fingers.h"
#include "chance/Others.h"
#include "chance/Promises.h"
#include "chance/Seeds.h"
#include "chance/Trail.h"
#include "chance/Weather.h"
#include "core/app/FrontEnd.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/text/SteadyTime.h"
#include "devices/StandIn.h"
#include "engine/data/Random.h"
#include "engine/device/Application.h"
#include "engine/device/Device.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/object/Workers.h"
#include "engine/outside/DevicePrograms.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebTransfer.h"
#include "menu/TopFooterNavPanel.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/TitlePanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "net/LostLine.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/hud/HUDCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/SampleTournaments.h"

// A random player presses any button, while the server and the network fail now and then. In half of the games, the
// player is often away for hours or days, and comes back to a server or a network in trouble.
//
//   SEEDS=100-139 FRAMES=2000 build/check/bin/tests --gtest_filter='Chance.*'
//
// TRAIL=1 prints every press and breadcrumb at once, MET=FILE collects the names of all commands and panels that ran.
// A seed always plays the same game, except for the order of simultaneous requests. WEATHER=storm or WEATHER=calm
// replaces the weather that a seed draws.

static int FramesToPlay() { return std::getenv("FRAMES") ? std::atoi(std::getenv("FRAMES")) : 150; }

// Names and passwords of all accounts with a password
static const std::vector<std::pair<std::string, std::string>>& Accounts() {
  static const auto accounts = [] {
    std::vector<std::pair<std::string, std::string>> found;
    pugi::xml_document document;
    document.load_file((sourceFolder / "sample/server/accounts.xml").c_str());
    for (const auto account : document.child("accounts").children("account")) {
      const std::string password = account.attribute("password").value();
      if (!password.empty()) found.emplace_back(account.attribute("username").value(), password);
    }
    return found;
  }();
  return accounts;
}

struct Chance : LiveMatchTest, testing::WithParamInterface<unsigned> {
  std::mt19937 chance{GetParam()};
  const Weather weather = WeatherOf(Below(2));
  const unsigned favourite = GetParam() * 7;   // number of the door opened most
  const int diligence = Any({0, 20, 60, 95});  // how often the player continues a round, in percent
  const int idleness = Any({0, 1, 3, 9});      // how often the player waits, in percent
  Others others{server};
  std::optional<StandIn> device;
  Promises promises;
  Account account{server};
  Account::Sums sumsAtFirst;
  Deeds deeds;
  std::string fault;    // the first unexpected error in the log
  int aftermath = 0;    // frames in which a mishap may still cause errors
  int mishap = 0;       // frames until the mishap ends; 0: none
  bool isHeld = false;  // the server holds back its replies
  std::optional<LostLine> lostLine;
  bool hasLostInvitation = false;
  std::map<std::string, int> timesPressed;

  Chance() {
    Trail::Begin(GetParam(), weather.name);
    FollowClient();
    if (Percent(15)) Device::SetModel("Desktop Notch");
    Resize();
    Settings::SetText(PlayerPrefsKey::savedLanguageCode, Any({"en", "en", "de", "fr", "es"}));
    if (Percent(70)) server.Post(server.Http() + "/control/holes?mode=hole_" + std::to_string(1 + Below(9)), "");
    if (Percent(15)) SwitchOnDevice();
  }
  ~Chance() override { OnLogLine().RemoveAll(world.Root()); }  // the world logs more lines when it is destroyed later
  // As if chosen in an earlier session.
  void SwitchOnDevice() {
    const bool isSensor = Percent(60);
    device.emplace(isSensor ? "sensor" : "monitor");
    hasDevice = true;
    if (isSensor) {
      DevicePrograms::UseSwingSensor(device->Port());
    } else {
      DevicePrograms::UseLaunchMonitor(device->Port());
    }
    Settings::SetText(PlayerPrefsKey::SwingDevice,
                      NameOf(isSensor ? SwingDeviceType::Phigolf : SwingDeviceType::SkyTrak));
  }

  void Resize() {
    static constexpr std::pair<int, int> sizes[] = {{1334, 750}, {1024, 768}, {1920, 1080}, {812, 375}, {2340, 1080}};
    const auto [width, height] = Any(sizes);
    Screen::SetSize(width, height);
  }

  // Random choices
  int Below(int end) { return int(chance() % unsigned(end)); }
  bool Percent(int share) { return Below(100) < share; }
  template <class T, std::size_t Count>
  const T& Any(const T (&all)[Count]) {
    return all[Below(int(Count))];
  }
  Vector2 AnyPixel() { return {float(Below(Screen::Width())), float(Below(Screen::Height()))}; }

  // Sets up what a restart of the client resets
  void FollowClient() {
    Random::Seed(chance());
    WebTransfer::WaitForAll(!isHeld);
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      if (line.category == "breadcrumb") Trail::AddCrumb(line.text);
      const bool isGameLost = line.text == "ErrorDialog: game is no longer saved";
      const bool restartsNeedlessly = line.text == "ErrorDialog: New saved game detected";
      if ((isGameLost || (restartsNeedlessly && mishap == 0 && aftermath == 0)) && fault.empty()) fault = line.text;
      const bool isOfWindow = line.text.starts_with("BEFORE: ") || line.text.starts_with("AFTER : ");
      const bool isOfSmallBag = line.text.starts_with("ERROR: Inventory category ");  // beginners' bags are small
      const bool isOfClub = line.text.starts_with("CLUB IS NULL");                    // the player cancelled loading it
      // The reply to an invitation also tells which guests are expected. If it was lost, their arrival is a surprise.
      if (line.text.find("Unable to complete InviteRequest") != line.text.npos) hasLostInvitation = true;
      const bool isOfGuest =
          hasLostInvitation && line.text.find("Received activate for unknown actor") != line.text.npos;
      const bool isReport = line.level == LogLevel::Error &&
                            (mishap > 0 || aftermath > 0 || isOfWindow || isOfSmallBag || isOfClub || isOfGuest);
      if (line.level >= LogLevel::Error && !isReport && fault.empty()) fault = line.text + '\n' + line.stack;
    });
  }

  // The only frames that are drawn.
  void Look() { Photograph("chance-" + std::to_string(GetParam()), Screen::Width(), Screen::Height()); }

  void Fail(const std::string& why) {
    if (HasFailure()) return;
    std::string buttons;
    for (const GameObject* button : Fingers::Buttons()) buttons += "  " + Fingers::PlaceOf(button) + '\n';
    Look();
    ADD_FAILURE() << why << Trail::Text() << "commands and panels\n  " << Fingers::Screen() << "\nbuttons\n" << buttons;
  }

  // Time
  void Frame(double seconds = 0.1) {
    if (HasFailure()) return;
    if (!Find<ErrorDialogCommand>()) aftermath = std::max(0, aftermath - 1);  // closing the dialog may log more errors
    if (mishap > 0 && --mishap == 0) EndMishap();
    if (!isHeld) LetServerAnswer();
    Workers::Finish();
    const bool canQuit = Application::IsQuitting() || Fingers::CanQuit();
    world.Step(seconds);
    deeds.Watch(account.Name());
    Trail::AddFrame();
    if (Application::IsQuitting() && !canQuit) Fail("the client should ask before it quits");
    if (!fault.empty()) return Fail(fault);
    if (Trail::Frame() % Promises::framesBetween != 0 || UiInput::IsDragging()) return;
    if (const auto broken = promises.LookForButtons(); !broken.empty()) return Fail(broken);
    if (mishap > 0) return;
    if (const auto broken = promises.Look(IsHome(), IsMeterReady()); !broken.empty()) Fail(broken);
  }
  void Frames(int count) {
    while (count-- > 0) Frame();
  }

  // Fingers and keys
  void Touch(Touch::Phase phase, const Vector2& pixel) {
    Input::InjectTouch(0, phase, pixel);
    Frame(0.01);
  }
  void Tap(const Vector2& pixel) {
    Touch(Touch::Phase::Began, pixel);
    Touch(Touch::Phase::Ended, pixel);
  }
  void Press(GameObject* button) {
    if (!button) return;
    const std::string place = Fingers::PlaceOf(button);
    ++timesPressed[place];
    const int times = Percent(10) ? 2 + Below(3) : 1;
    Trail::AddPress(times == 1 ? place : place + ", " + std::to_string(times) + " times");
    if (times == 1) {
      Tap(Fingers::PixelOf(*button));
    } else {
      TapOn(Fingers::PixelOf(*button), times);
    }
  }
  // Taps several times, never on quite the same spot. A button that has just appeared there hasn't been read, and must
  // not cost anything.
  void TapOn(const Vector2& pixel, int times) {
    std::vector<Vector2> places(times);
    std::set<std::string> read;
    for (Vector2& place : places) {
      place = pixel + AnyScatter();
      read.insert(Fingers::FaceAt(place));
    }
    std::string unread;
    Purse before;
    const auto hasPaid = [&] {
      const Purse now = unread.empty() ? before : PurseOf(before.owner);
      return now.credits < before.credits || now.coins < before.coins;
    };
    for (const Vector2& place : places) {
      if (hasPaid()) break;
      const std::string face = Fingers::FaceAt(place);
      const Purse purse = PurseOf(PlayerLogic::CurrentPlayer() ? PlayerLogic::CurrentPlayer()->userId : "");
      const bool mayBePaying = Promises::IsRequestRunning();  // a payment for an earlier press
      Tap(place);
      const bool hasClicked = !face.empty() && UiInput::CurrentTouch().isMeant;
      if (hasClicked && read.contains(face)) {
        unread.clear();  // a payment may now belong to this press
      } else if (hasClicked && unread.empty() && !mayBePaying) {
        unread = face;
        before = purse;
      }
      Frames(1 + Below(3));  // too short to read a new button
    }
    if (!unread.empty()) Frames(10);
    if (hasPaid()) Fail("a button that has just appeared should not cost anything: " + unread);
  }
  Vector2 AnyScatter() {
    const float angle = glm::radians(float(Below(360))), distance = float(Below(13));
    return distance * Vector2(std::cos(angle), std::sin(angle));
  }
  // The balance on the server, which the client may learn of much later.
  struct Purse {
    std::string owner;
    long long credits = 0, coins = 0;
  };
  Purse PurseOf(const std::string& userId) const {
    pugi::xml_document document;
    document.load_string(server.Get(server.Http() + "/control/purse?player=" + userId).body.c_str());
    const auto purse = document.first_child();
    return {userId, purse.attribute("Credits").as_llong(), purse.attribute("Coins").as_llong()};
  }
  // Prefers buttons that were pressed less often. Each seed also avoids some buttons.
  void PressAny() {
    const auto weariness = [this](const GameObject* button) {
      const std::string place = Fingers::PlaceOf(button);
      return timesPressed[place] + (std::hash<std::string>()(place + std::to_string(GetParam())) % 4 == 0 ? 5 : 0);
    };
    GameObject *const one = Fingers::AnyButton(chance), *const other = Fingers::AnyButton(chance);
    Press(weariness(other) < weariness(one) ? other : one);
  }
  void PressKey(KeyCode key) {
    Trail::AddPress("key " + NameOf(key));
    Input::InjectKey(key, true);
    Frame(0.01);
    Input::InjectKey(key, false);
    Frame(0.01);
  }
  void Drag(const Vector2& from, const Vector2& to) {
    Trail::AddPress("drag " + Fingers::PlaceOf(UiInput::At(from)));
    Touch(Touch::Phase::Began, from);
    Touch(Touch::Phase::Moved, (from + to) / 2.0f);
    Touch(Touch::Phase::Moved, to);
    Touch(Percent(5) ? Touch::Phase::Canceled : Touch::Phase::Ended, to);
  }
  void ScrollAny() {
    if (const auto way = Fingers::AnyWayToScroll(chance)) Drag(way->first, way->second);
  }
  void PressBackKey() {
    Frame(0.01);  // removes screens that have closed before
    promises.BeforeBackKey();
    PressKey(KeyCode::Escape);
    if (const auto broken = promises.AfterBackKey(); !broken.empty()) Fail(broken);
  }
  void OrderShot() {
    static constexpr const char* ends[] = {"end=cup", "end=cup",       "end=cup", "feet=3",
                                           "feet=30", "surface=Water", "end=off"};
    if (Percent(60)) server.OrderShot(Any(ends));
  }
  void UseDevice() {
    static constexpr const char* actions[] = {"swing",  "swing 150 14", "putt 20", "miss", "press", "turn 40",
                                              "cancel", "lose",         "off",     "on",   "sleep", "wake"};
    const std::string action = Any(actions);
    Trail::AddPress("(the device: " + action + ")");
    OrderShot();
    device->Type(action);
    Frames(5);
  }
  void PlayStroke() {
    Trail::AddPress("swing");
    OrderShot();
    const GameObject& meter = *Find<SwingMeterPanel>()->display->centerline->gameObject;
    const Vector2 grip(UiCamera::FindForLayer(meter.layer)->WorldToScreen(meter.transform.Position()));
    Drag(grip, grip - Vector2(float(Below(Screen::Width() / 3)), 0));
    Frames(Below(12));
    Tap(grip);
  }
  void TypeSomething() {
    static constexpr const char* texts[] = {
        "Robin",      "green18",
        "Hazel",      "hazel@zuzu.test",
        "12",         "\u00e4\u00df\u20ac",
        " ",          "<b>[x]{0}</b>",
        "01/02/1990", "a long text that no field has enough room for, and that goes on and on"};
    const std::string text = Any(texts);
    Trail::AddPress("type " + text);
    Input::InjectText(text);
    Frame();
    if (Percent(50)) PressKey(KeyCode::Return);
  }

  // A fault of the server or the network. It applies to all requests of its time, since their order isn't certain.
  void HaveMishap() {
    static constexpr const char* faults[] = {"offline",
                                             "drop",
                                             "short",
                                             "damage",
                                             "status&value=500",
                                             "status&value=503",
                                             "status&value=404",
                                             "errorCode&value=1",
                                             "errorCode&value=107",
                                             "errorCode&value=3",
                                             "apiError&value=Unknown",
                                             "apiError&value=Throttled",
                                             "expireSession",
                                             "kick"};
    if (mishap > 0) return;
    if (Percent(20)) {
      LoseLine(5 + Below(60));
    } else if (Percent(50)) {
      Trail::AddPress("(the server takes its time)");
      server.Fault("kind=hold&times=0");
      isHeld = true;
      WebTransfer::WaitForAll(false);
      const int length = Below(40);
      mishap = length < 36 ? 2 + length : 200;
    } else {
      const std::string one = Any(faults);
      Trail::AddPress("(" + one + ")");
      server.Fault("times=0&kind=" + one);
      mishap = 3 + Below(12);
    }
  }
  void LoseLine(int frames) {
    Trail::AddPress("(the network is gone for " + std::to_string(frames) + " frames)");
    lostLine.emplace();
    mishap = frames;
  }
  void EndMishap() {
    aftermath = 20;
    mishap = 0;
    isHeld = false;
    WebTransfer::WaitForAll(true);
    lostLine.reset();
    server.Post(server.Http() + "/control/clear", "");
  }
  void StartAgain() {
    Trail::AddPress("(the client ends and starts again)");
    if (Application::IsQuitting() || Percent(50)) Application::NotifyQuitting();
    if (lostLine || Percent(50)) EndMishap();  // otherwise the mishap goes on during the start
    KillClientAndStartAgain();
    FollowClient();
    Look();
  }
  void LoseSession() {
    Trail::AddPress("(the client starts anew)");
    FrontEnd::Restart();
    Frames(10);
  }
  // The player leaves for a moment, or until rentals, memberships or events have ended. On return the network may be
  // gone, or the server in trouble.
  void LeaveAndReturn() {
    static constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
    const int seconds = Percent(weather.longAbsences) ? Any({20 * minute, 3 * hour, 9 * hour, day, 3 * day, 8 * day})
                                                      : Any({1, 3, 10, 30, minute, 2 * minute});
    Trail::AddPress("(the player is away for " + std::to_string(seconds) + " seconds)");
    Application::SetFocused(false);
    Application::SetPaused(true);
    Application::OnTrimMemory().Raise("20");
    LetMachineSleep(seconds);
    if (Percent(30)) Resize();
    using enum Device::Permission;
    Device::SetPermission("BLUETOOTH_SCAN", Any({Granted, Granted, Refused, RefusedForGood}));
    if (mishap == 0 && Percent(25)) LoseLine(5 + Below(60));
    if (mishap == 0 && Percent(weather.mishapsOnReturn)) HaveMishap();
    Application::SetPaused(false);
    Application::SetFocused(true);
    promises.NoteReturn();
  }

  // Waits for timeouts. Shortly before one, the network may fail or the player may leave. Goes on while the round
  // stands still.
  void SitStill() {
    const int seconds = Any({5, 20, 40, 70, 100, 150});
    Trail::AddPress("(the player sits still for " + std::to_string(seconds) + " seconds)");
    for (int frames = 10 * seconds; (frames > 0 || promises.IsAtStandstill()) && !HasFailure(); --frames) {
      const double left = SecondsLeft().value_or(0);
      if (mishap == 0 && left > 0 && left < 2 && Percent(5)) {
        if (Percent(60)) {
          LoseLine(10 + Below(190));
        } else {
          if (Percent(50)) {
            HaveMishap();
          } else {
            LeaveAndReturn();
          }
        }
      }
      Frame();
    }
  }
  static std::optional<double> SecondsLeft() {  // until the shot's timeout
    const auto end = GameLogic::HasGameSession() ? GameLogic::Game().activeShotTimeoutExpirationUtc : std::nullopt;
    return end ? std::optional((*end - SteadyNow()).TotalSeconds()) : std::nullopt;
  }

  // Opens a feature by a deep link: often from home, rarely from another feature. Each seed has a favourite.
  bool OpenDoor() {
    auto* menu = Find<TopMainMenuCommand>();
    if (!menu || !menu->IsRunning() || !menu->Home() || !Percent(IsHome() ? 40 : 1)) return false;
    const auto [name, link] = Doors::Open(Percent(50) ? favourite : unsigned(chance()));
    Trail::AddPress("[" + name + "]");
    if (link) menu->DispatchDeepLink(link);
    return true;
  }
  bool PressDevelopersWindow() {
    const std::string button = DevelopersWindows::PressAny(chance);
    if (!button.empty()) Trail::AddPress("developers' " + button);
    return !button.empty();
  }
  void LetOthersAct() {
    const std::string name = PlayerLogic::CurrentPlayer() ? PlayerLogic::CurrentPlayer()->username : "Robin";
    Trail::AddPress(others.DoSomething(chance, name));
    const bool isSignedIn = RavorerRequestHandler::Instance().sessionId.has_value();
    if (isSignedIn && Percent(70)) PollGameServerEventsCommand::PollEventsImmediately();
  }

  void Act() {
    if (Application::IsQuitting()) return StartAgain();
    if (Below(1000) < weather.absences) return LeaveAndReturn();
    const int dice = Below(1000);
    if (dice < 3) return StartAgain();
    if (dice < 35 || (mishap == 0 && Find<TitlePanel>() && Percent(10))) return HaveMishap();
    if (dice < 40) return LoseSession();
    if (Percent(SecondsLeft() ? 5 * idleness : idleness)) return SitStill();
    if (OpenDoor()) return;
    if (mishap == 0 && Percent(5)) return LetOthersAct();
    if (device && SwingDeviceManager::IsDeviceMode() && Percent(15)) return UseDevice();
    if (Percent(30) && PressDevelopersWindow()) return;
    if (Find<HUDCommand>() && Percent(diligence))
      return IsMeterReady() ? PlayStroke() : Percent(50) ? Frames(10) : PressAny();
    if (dice < 100) return PressBackKey();
    if (dice < 130) return PressKey(Any({KeyCode::Tab, KeyCode::Return, KeyCode::Space, KeyCode::DownArrow}));
    if (dice < 160) return Drag(AnyPixel(), AnyPixel());
    if (dice < 190) return ScrollAny();
    if (dice < 220) return Input::InjectWheel(float(Below(7) - 3));
    if (dice < 270) return Tap(AnyPixel());
    if (dice < 320 || TextInput::Selected()) return TypeSomething();
    PressAny();
  }

  void GoBack() {
    if (TextInput::Selected()) PressBackKey();  // the first press only leaves the text field
    PressBackKey();
  }
  // Fails if no button changes the screen.
  void LookForWayOut() {
    EndMishap();
    const std::string before = Fingers::Screen();
    const auto hasChanged = [&](int frames = 60) {
      for (int frame = 0; frame < frames && !HasFailure(); ++frame) {
        if (Fingers::Screen() != before) return true;
        Frame();
      }
      return HasFailure();
    };
    if (hasChanged()) return;
    GoBack();
    if (hasChanged()) return;
    std::set<const GameObject*> pressed;
    for (int pages = 0; pages < 8; ++pages) {
      std::vector<Weak<GameObject>> buttons;
      for (GameObject* button : Fingers::Buttons()) {
        if (pressed.insert(button).second) buttons.emplace_back(button);
      }
      for (GameObject* button : buttons) {
        if (!Fingers::IsInReach(button)) continue;
        Press(button);
        if (hasChanged()) return;
        GoBack();  // closes what the button may have opened, such as the chat
      }
      ScrollAny();  // the button that leads on may be further along a list
      Frames(10);
    }
    constexpr int longestWait = 700;  // frames, for another player's turn
    if (!hasChanged(longestWait)) Fail("some button should lead on from this screen");
  }

  bool IsHome() {
    const auto* home = Find<TopHomeMenuCommand>();
    const auto isOfHome = [](const GameObject* button) {
      return button->FindInParents<TopFooterNavPanel>() != nullptr;
    };
    return home && home->IsRunning() && std::ranges::any_of(Fingers::Buttons(), isOfHome);
  }
  // Presses buttons until home opens. It may leave a round, but never quits the client.
  void FindWayHome() {
    EndMishap();
    for (int presses = 0; presses < 250 && !HasFailure(); ++presses) {
      Frames(6);
      if (IsHome() || Seen("signInButton")) return;
      if (Application::IsQuitting()) return StartAgain();
      GameObject* const leaving = Seen("mainMenuButton");  // leaves a round
      GameObject* const answer = Seen(Fingers::CanQuit() ? "ButtonCancel" : "ButtonConfirm");
      if (Fingers::IsInReach(answer) && (Fingers::CanQuit() || Percent(70))) {
        Press(answer);
      } else if (Fingers::IsInReach(leaving)) {
        Press(leaving);
      } else if (Find<SwingMeterPanel>() && IsMeterReady() && Percent(50)) {
        PlayStroke();
      } else if (Percent(50)) {
        PressBackKey();
      } else {
        PressAny();
      }
    }
    Fail("no way leads home");
  }

  // Starts rentals, memberships or a tournament that end while the client runs.
  void OpenAccount(const std::string& name, const std::string& password) {
    account.Open(name, password);
    sumsAtFirst = account.WhatWasDone();
    for (int things = Below(3); things > 0; --things) Trail::AddPress(account.BuyOrRent(chance));
    if (Percent(30)) Trail::AddPress(account.PlayFirstDay());
  }
  void LookAtAccount() {
    if (HasFailure() || !account.OpenAgain()) return;
    if (const auto fallen = deeds.Compare(sumsAtFirst, account.WhatWasDone()); !fallen.empty()) return Fail(fallen);
    const auto phases = account.PhasesOfTournaments();
    constexpr int hour = 3600;
    server.LetTimePass(Any({3, 10, 24, 44}) * hour);
    std::string broken = Promises::LookAtCalls(account, phases);
    if (broken.empty()) broken = Promises::LookAtBag(account);
    if (!broken.empty()) Fail(broken);
  }
  void Begin() {
    const int kind = Below(9);
    if (kind == 0 || kind == 1 || kind == 4 || kind == 5) OpenAccount("Robin", "green18");
    switch (kind) {
      case 0: {
        Trail::AddPress("Robin on a course");
        return BeginRound({.holes = Percent(50) ? "front_9" : "hole_3",
                           .gameMode = Percent(50) ? GameMode::Practice : GameMode::Ranked,
                           .showsHoleInfo = Percent(50)});
      }
      case 1: {
        Trail::AddPress("Robin against a bot");
        shotTimeout = Any({30, 90, 600});
        if (Percent(25)) return StartAlternateShot("front_9");
        const auto setup = New<GameSetupRequest>();
        setup->courseId = "LARK";
        setup->holes = "front_9";
        setup->gameType = Any({GameType::MatchPlay, GameType::StrokePlay, GameType::Skins});
        if (Percent(30)) setup->coinsEntryFee = "100";
        return StartAgainst({"Marlow"}, setup);
      }
      case 2: Trail::AddPress("a new player"); return BuildFirstScene();
      case 3:
        Trail::AddPress("a guest");
        BuildFirstScene();
        RunUntil([&] { return Seen("signInButton") != nullptr; });
        SignUpOnThisDevice("Hazel");
        return Restart();
      case 4:
        Trail::AddPress("Robin in a venue");
        GoHome();
        if (device) return;  // players with a swing device have another menu
        Click("ButtonPlayMenu");
        RunUntil([&] { return Seen("PlayVelMora") != nullptr; });
        if (HasFailure()) return;
        Find<CenterOnChild>()->CenterOn(Seen("PlayVelMora"));
        return Click("PlayVelMora");
      case 5:
        Trail::AddPress("Robin against the clock");
        return BeginRound({.holes = "back_9", .gameMode = GameMode::Ranked, .tournamentId = kBeatTheClock});
      default: {
        static constexpr std::pair<const char*, const char*> members[] = {// of clubs, some of them leaders
                                                                          {"Robin", "green18"},
                                                                          {"Alex", "larkclub5"},
                                                                          {"Percy", "member7"},
                                                                          {"Fenna", "tulips6"},
                                                                          {"Gerda", "turfwar5"}};
        const std::pair<std::string, std::string> any = Accounts()[Below(int(Accounts().size()))];
        const auto [name, password] = Percent(35) ? Any(members) : any;
        Trail::AddPress(name);
        OpenAccount(name, password);
        Device::SetDesktop(Percent(15));
        if (!Device::IsDesktop()) return StartClient(name, password);
        BuildFirstScene();
        Click("signInButton");
        Type("golferNameInput", name);
        Type("passwordInput", password);
        PressKey(KeyCode::Return);
      }
    }
  }
};

TEST_P(Chance, RandomPlayNeverGetsStuck) {
  Begin();
  Look();
  std::string screen;
  int pressesHere = 0;
  for (int last = Trail::Frame() + FramesToPlay(); Trail::Frame() < last && !HasFailure();) {
    Act();
    Frames(1 + Below(8));
    if (std::string now = Fingers::Screen(); now != screen) {
      screen = std::move(now);
      Trail::AddScreen(screen);
      pressesHere = 0;
    } else if (++pressesHere % 40 == 0) {
      LookForWayOut();
    }
  }
  FindWayHome();
  LookAtAccount();
}
INSTANTIATE_TEST_SUITE_P(, Chance, testing::ValuesIn(Seeds({1, 3, 5})), testing::PrintToStringParamName());
