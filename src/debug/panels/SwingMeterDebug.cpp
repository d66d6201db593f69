/*
 * Replaces a measured tap with a fixed one according to a process-wide mode, and keeps a
 * process-wide position that can also become the aim of the active shot.
 */
#include "debug/panels/SwingMeterDebug.h"

#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"

namespace SwingMeterLogic {
ProcessWide<DebugMode> mode;
static ProcessWide<Vector3> debugCoords{Vector3(0)};

// A `powerOverride` of 0 counts as forced, and a negative one means that there is none.
bool IsDebugShot() { return *mode != DebugMode::None || GameLogic::ActiveShot().powerOverride >= 0; }

void ForceOutcome(SwingMeterRules::Tap& tap) {
  using enum AccuracyRegion;
  switch (*mode) {
    case DebugMode::None: return;
    case DebugMode::Cup: tap = {1, Cheat}; break;
    case DebugMode::Aim:
    case DebugMode::Coord: tap = {1, CheatAim}; break;
    case DebugMode::HitPin: tap = {1, CheatFlag}; break;
    case DebugMode::Perfect: tap = {1, Center}; break;
  }
}

// Parsing starts from the stored coordinates, so missing words keep their old values: with 1 2 3
// stored, "7" gives 7 2 3. Words after the third are ignored.
void SetDebugCoords(std::string_view text, bool moveAim) {
  Vector3 coords = *debugCoords;
  const auto words = Split(text, " ");
  for (int i = 0; i < std::min(int(words.size()), 3); ++i) {
    if (!ReadText(words[std::size_t(i)], coords[i])) return;
  }
  *debugCoords = coords;
  if (!moveAim) return;
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.aimPos = shot.defaultAimPos = MathHelper::EngineToJexPosition(coords);
  shot.NotifyChanges(ShotParameters::EventFlags::AimPos);
}
}  // namespace SwingMeterLogic
