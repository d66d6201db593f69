/*
 * Plays the script steps that act on the screen like a finger, from a click to a whole golf swing.
 * Each step is a coroutine that resolves its references through the runner's variables, and the
 * touching steps send press, move and release through the runner's UIObjectCache. Between phases
 * they wait for frames or seconds, because the client handles touches as frames pass. Click and
 * Drag run their nested steps last, and only if their own touch could be made. The table at the
 * end connects the step names with the classes.
 */
#include "core/util/MathHelper.h"
#include "debug/panels/SwingMeterDebug.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/ScriptCommands.h"
#include "debug/scripts/ScriptVariables.h"
#include "debug/scripts/UIObjectCache.h"
#include "engine/data/Format.h"
#include "engine/object/World.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/shot/ShotParameters.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace ScriptCommands {
using TouchStep = UIObjectCache::TouchStep;
// `down` is also held, but UIObjectCache::Touch sends a move only for a held step without a press,
// so each of these steps injects exactly one phase.
static constexpr TouchStep down{.press = true, .held = true}, moved{.held = true}, up{.release = true};
// Seconds in which a target must begin to take clicks. Some never do, because they keep moving or appearing.
static constexpr double patience = 5;

// Finds an active object by its name, or by a path that can start anywhere: "LoginPanel/loginButton".
static GameObject* FindActive(std::string_view path) {
  // Without a slash, substr(0, npos) is the whole path and the object itself is the result. With
  // one, "LoginPanel/loginButton" looks for "loginButton" below an object named "LoginPanel". A
  // missing or inactive child doesn't end the search, so a later object of the same name can still
  // match.
  const auto slash = path.find('/');
  for (const Component* component : World::Now().Root()->FindAllInChildren<Component>()) {
    GameObject* const object = component->gameObject;
    if (object->name != path.substr(0, slash)) continue;
    GameObject* const found = slash == path.npos ? object : object->FindChild(path.substr(slash + 1));
    if (found && found->IsActiveInTree()) return found;
  }
  return nullptr;
}

// Presses and releases a collider at its centre, then runs the nested steps. With `nameMatch`, the
// press may also land on another object that has the target's name.
class Click final : public MetaCommand {
  std::string target;
  bool nameMatch = false;

  void Fields(XmlFields& f) override {
    MetaCommand::Fields(f);
    f.Attribute("target", target);
    f.Attribute("nameMatch", nameMatch);
  }
  std::string Text(const ScriptVariables&) const override {
    return Format("Click {0} nameMatch = {1}", {target, nameMatch});
  }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    const std::string button = runner->Vars().FindVarValue(target);
    UIObjectCache& screen = runner->Screen();
    // The wait uses unscaled time, so a slowed or paused game doesn't stretch it. A target that
    // doesn't exist isn't "too early", so it fails at once in ClickCollider instead of using up
    // the five seconds.
    const double latest = Clock::UnscaledTime() + patience;
    while (screen.IsTooEarlyToClick(button) && Clock::UnscaledTime() < latest) co_await NextFrame();
    if (screen.IsTooEarlyToClick(button) || !screen.ClickCollider(button, down, nameMatch)) {
      co_return runner->LogWarning(Format("Click down failed on {0} == {1}", {target, button}));
    }
    // The release needs no `nameMatch`: only a press is tested against what lies on top. It also
    // succeeds if the press has made the collider disappear.
    screen.ClickCollider(button, up);
    for (int i = 0; i < 2; ++i) co_await NextFrame();  // one frame for each of the two touches
    if (debug || runner->IsStepping()) {
      runner->LogWarning(Format("Click success on target {0} == {1} ", {target, button}));
    }
    co_await RunAll(runner);
  }
};

// Presses a point of any object, even one without a collider.
class RawClick final : public ScriptCommand {
  std::string target, delay = "0";
  float xrel = 0, yrel = 0;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("target", target);
    f.Attribute("xrel", xrel);
    f.Attribute("yrel", yrel);
    f.Attribute("delay", delay);
  }
  std::string Text(const ScriptVariables& vars) const override {
    return "RawClick target = " + vars.FindVarValue(target) + " x=" + ToText(xrel) + " y = " + ToText(yrel) +
           " delay = " + delay;
  }
  // `xrel` and `yrel` are in the target's own space, not in pixels, so they follow its position
  // and scale. Returns nullopt, after a warning, if there is no active target or no camera for its
  // layer.
  std::optional<Vector2> FindPixel(AutoScriptRunner& runner) const {
    const std::string path = runner.Vars().FindVarValue(target);
    const GameObject* object = FindActive(path);
    const auto pixel = object ? PixelOf(*object, {xrel, yrel, 0}) : std::nullopt;
    if (!object) runner.LogWarning("RunRawClick: Cant find target " + path);
    if (object && !pixel) runner.LogWarning("RunRawClick: couldn't find camera for game objects layer");
    return pixel;
  }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    co_await Seconds(runner->Vars().ParseVarValue(delay, 0));
    // The target must exist once the delay is over; the loop below waits only until a touch at its
    // pixel would count. The pixel is computed again in each frame because the target may be
    // moving. Unlike Click, this step presses even if the time runs out.
    auto pixel = FindPixel(*runner);
    const double latest = Clock::UnscaledTime() + patience;
    while (pixel && !UiInput::IsMeant(*pixel) && Clock::UnscaledTime() < latest) {
      co_await NextFrame();
      pixel = FindPixel(*runner);
    }
    if (!pixel) co_return;
    runner->Screen().Touch(down, *pixel);
    co_await NextFrame();
    runner->Screen().Touch(up, *pixel);
    co_await NextFrame();  // in which the client handles the release
  }
};

// Moves the finger from the centre of the target's collider to a point given by `xrel` and `yrel`,
// in the space of the `dest` object or else of the target. `rate` is the duration in seconds, not
// a speed.
class Drag final : public MetaCommand {
  std::string target, dest, delay = "0", rate;
  std::int32_t xrel = 0, yrel = 0;

  void Fields(XmlFields& f) override {
    MetaCommand::Fields(f);
    f.Attribute("target", target);
    f.Attribute("dest", dest);
    f.Attribute("xrel", xrel);
    f.Attribute("yrel", yrel);
    f.Attribute("delay", delay);
    f.Attribute("rate", rate);
    f.HasAttribute("nameMatch");  // accepted, for older scripts
  }
  std::string Text(const ScriptVariables&) const override {
    return "Drag " + target + " to " + ToText(xrel) + "," + ToText(yrel) + " delay = " + delay;
  }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    constexpr double fastest = 0.1;
    const ScriptVariables& vars = runner->Vars();
    // The names and the duration are read before the delay, so variables that change during it
    // have no effect. The objects are looked up after it, when they may have just appeared.
    const std::string from = vars.GetVarValue(target), to = vars.GetVarValue(dest);
    const double seconds = vars.ParseVarValue(rate, 0);
    co_await Seconds(vars.ParseVarValue(delay, 0));

    const Collider* collider = runner->Screen().GetCollider(from, 0);
    if (!collider) co_return runner->LogWarning("Drag.DoRun: " + from + ": collider was null");
    const GameObject* const object = collider->gameObject;
    const GameObject* const named = to.empty() ? nullptr : FindActive(to);
    // Both pixels are fixed before the press, so the path stays the same even if the drag moves
    // the object. The start is the collider's centre, but the end counts from the object's origin,
    // which can be elsewhere.
    const auto start = PixelOf(*object, Vector3(collider->Area().Center(), 0));
    const auto end = PixelOf(named ? *named : *object, {xrel, yrel, 0});
    if (!start || !end) {
      co_return runner->LogWarning("Drag.DoRun: " + from + ": couldn't find camera for collider layer");
    }

    UIObjectCache& screen = runner->Screen();
    screen.Touch(down, *start);
    co_await NextFrame();
    const double endTime = Clock::RealTime() + seconds;
    while (Clock::RealTime() < endTime) {
      // The share of the way that is done: with 2 seconds, 1.5 of them left, it is 1 - 1.5 / 2 =
      // 0.25. The lower limit keeps the divisor from becoming tiny. The clock is read again after
      // the loop's test, so the result can slightly exceed 1 and is clamped.
      const double way = 1 - (endTime - Clock::RealTime()) / std::max(seconds, fastest);
      screen.Touch(moved, glm::mix(*start, *end, float(std::clamp(way, 0.0, 1.0))));
      co_await NextFrame();
    }
    // The loop ends by time, usually short of the end point, and doesn't run at all without a
    // `rate`. This move makes sure that the finger is at the end before it lifts.
    screen.Touch(moved, *end);
    co_await NextFrame();
    screen.Touch(up, *end);
    co_await NextFrame();  // in which the client handles the release
    co_await RunAll(runner);
  }
};

class Input final : public ScriptCommand {
  std::string text;

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("text", text);
  }
  std::string Text(const ScriptVariables&) const override { return "Input " + text; }
  Routine Run(Ref<AutoScriptRunner> runner) override {
    const Ref<TextInput> field(TextInput::Selected());
    if (!field) co_return;
    field->SetValue(runner->Vars().FindVarValue(text));
    field->onSubmit.Raise(field);
    // A handler of onSubmit may have destroyed the field, so the reference is tested again.
    if (field) field->Deselect();
  }
};

// Swings as a player does: pulls the meter for power, lets go, and taps as the bar returns.
class Shot final : public ScriptCommand {
  // Forces the outcome of the swing until the step ends.
  struct ForcedShot {
    // After the swap, `power` holds the old override, which the destructor puts back. The shared
    // pointer keeps the parameters alive until then, even if the session drops them.
    ForcedShot(std::shared_ptr<ShotParameters> of, SwingMeterLogic::DebugMode mode, float power) : shot(std::move(of)) {
      *SwingMeterLogic::mode = mode;
      std::swap(shot->powerOverride, power);
      powerBefore = power;
    }
    // Also runs if the coroutine is destroyed halfway, because the object lives in its frame. A
    // stopped script therefore leaves no forced swing behind.
    ~ForcedShot() {
      *SwingMeterLogic::mode = SwingMeterLogic::DebugMode::None;
      shot->powerOverride = powerBefore;
    }
    std::shared_ptr<ShotParameters> shot;
    float powerBefore;
  };

  using DebugMode = SwingMeterLogic::DebugMode;
  static constexpr const char* meter = "MeterCollider";
  std::string mode;
  std::int32_t power = 0;  // percent; 0: depends on the distance to the aim

  void Fields(XmlFields& f) override {
    ScriptCommand::Fields(f);
    f.Attribute("mode", mode);
    f.Attribute("power", power);
  }
  std::string Text(const ScriptVariables&) const override { return "Shot " + mode; }

  // An empty mode means Perfect. Unknown names and Coord give a warning and Perfect too, so a
  // typing error doesn't stop the script.
  DebugMode ReadMode(AutoScriptRunner& runner) const {
    const std::string name = mode.empty() ? "Perfect" : runner.Vars().FindVarValue(mode);
    const auto wanted = FindEnum<DebugMode>(name);
    if (wanted && *wanted != DebugMode::Coord) return *wanted;
    runner.LogWarning(wanted ? "Unsupported mode coord -- reverting to perfect"
                             : "Unknown mode " + name + " -- reverting to perfect");
    return DebugMode::Perfect;
  }

  // The share of the meter that reaches the aim.
  static float PowerForAim(const RenderObjectController& world) {
    constexpr float feetPerYard = 3;
    const Vector3 way = world.avatar->transform.LocalPosition() - world.aim->transform.LocalPosition();
    const float distance = glm::length(way) / feetPerYard;
    const bool isPutt = GameLogic::DistanceIsInFeet();
    // The reach is brought to the unit of `distance`; for putts the club's distance is divided by
    // 3 first. A distance of 100 with a reach of 200 gives 0.5 * 0.7 + 0.3 = 0.65, or 0.5 * 0.9 +
    // 0.1 = 0.55 for a putt. Anything beyond the reach gives full power.
    const int reach = isPutt ? ClubLogic::ClubDistance() / 3 : ClubLogic::ClubDistance();
    if (distance > float(reach)) return 1;
    return isPutt ? distance / float(reach) * 0.9F + 0.1F : distance / float(reach) * 0.7F + 0.3F;
  }
  float PowerFor(DebugMode wanted, const ShotParameters& shot, const RenderObjectController& world) const {
    const bool isMeasured = wanted == DebugMode::None || wanted == DebugMode::Perfect;
    // A power in the script wins, so 50 gives 0.5. Otherwise None and Perfect measure the way to
    // the aim, and the other modes use full power. Putts are then scaled down to the share that
    // their strength allows.
    const float share = power != 0 ? float(power) / 100 : isMeasured ? PowerForAim(world) : 1;
    const auto* strength = shot.swingType == SwingType::Putt ? SwingMeterLogic::FindPuttStrength(shot) : nullptr;
    return std::clamp(share, 0.0F, 1.0F) * (strength ? strength->maxPower / 100 : 1);
  }

  Routine Run(Ref<AutoScriptRunner> runner) override {
    const auto& game = GameLogic::ActiveGameSession();
    const Ref<RenderObjectController> world(RenderObjectController::Instance());
    if (!game || !game->activePlayerGameSession || !world) co_return;
    const auto shot = GameLogic::ActiveSession().shotParameters;
    const auto club = SwingMeterLogic::GetActiveClubDef();
    if (!club || !world->avatar || !world->aim) co_return;

    const DebugMode wanted = ReadMode(*runner);
    const float share = PowerFor(wanted, *shot, *world);
    const auto ball = BallSetLogic::GetBallSetById(GameLogic::ActiveSession().equippedBallSet.id);
    const double meterTime = club->clubParams.tweenTime + (ball ? ball->ballParams.tweakFeel : 0) +
                             PlayerLogic::GetGearMeterSpeed(club->clubClass);
    // The pull grows with the power but has a minimum: 0.65 gives 260 pixels, while 0.1 gives 60
    // instead of 40. Both double on a high-resolution iPad.
    const Vector2 pull(0, std::max(share * 400, 60.0F) * (MathHelper::NeedsHiResIPad() ? 2.0F : 1.0F));
    const ForcedShot forced(shot, wanted, share * 100);

    const auto touch = [&](TouchStep step, const Vector2& offset, const char* what) {
      // The pull may leave the collider, since only a press is tested for what it hits. A failed
      // touch is logged, but the swing goes on with the same timing.
      if (!runner->Screen().ClickCollider(meter, step, false, offset)) {
        runner->LogWarning(std::string(what) + " failed " + meter);
      }
    };
    touch(down, {0, 0}, "Drag down");
    co_await Seconds(0.25);
    touch(moved, pull, "Drag held");
    co_await Seconds(0.25);
    touch(up, pull, "Drag up");
    // The second tap comes after three quarters of the meter's time, 1.5 seconds if that is 2. The
    // forced mode, not this moment, is meant to decide the outcome.
    co_await Seconds(meterTime * 0.75);
    touch(down, {0, 0}, "Click down");
    co_await Seconds(0.25);
    touch(up, {0, 0}, "Click up");
  }
};

const StepTable& TouchCommands() {
  static const StepTable table = {{"click", MakeCommand<Click>},
                                  {"rawClick", MakeCommand<RawClick>},
                                  {"drag", MakeCommand<Drag>},
                                  {"input", MakeCommand<Input>},
                                  {"shot", MakeCommand<Shot>}};
  return table;
}
}  // namespace ScriptCommands
