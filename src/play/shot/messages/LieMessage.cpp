#include "play/shot/messages/LieMessage.h"

#include <algorithm>
#include <optional>

#include "play/shot/ShotResult.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "play/world/SurfaceDef.h"

namespace LieMessage {
namespace {
using ShotMessageLogic::Banner;
using ShotMessageLogic::Create;
using Surface = SurfaceDef::SurfaceGameParams;

constexpr float beautifulShotFeet = 10;

// Some lies are worth a banner only while the player is on the way to the green.
enum class When { Always, UpToTheApproach, BeforeTheApproach };
struct LieRow {
  std::string_view surfaceClass;
  Banner banner;
  When when;
};
constexpr LieRow lieRows[] = {
    {"Fringe", Banner::OnTheFringe, When::UpToTheApproach},
    {"Fescue", Banner::InTheFescue, When::UpToTheApproach},
    {"Weeds", Banner::InTheBrush, When::UpToTheApproach},
    {"Bunker", Banner::InTheBunker, When::UpToTheApproach},
    {"HeavyRough", Banner::InTheDeepRough, When::UpToTheApproach},
    {"Mud", Banner::InTheDeepRough, When::UpToTheApproach},
    {"Rough", Banner::InTheRough, When::UpToTheApproach},
    {"MediumRough", Banner::InTheRough, When::UpToTheApproach},
    {"Dirt", Banner::InTheRough, When::UpToTheApproach},
    {"Mulch", Banner::InTheRough, When::UpToTheApproach},
    {"Fairway", Banner::OnTheFairway, When::BeforeTheApproach},
    {"Sand", Banner::InTheSand, When::Always},
    {"ComplexSand", Banner::InTheSand, When::Always},
    {"Wood", Banner::ImmoveableObstruction, When::Always},
    {"Cement", Banner::ImmoveableObstruction, When::Always},
    {"OB", Banner::OutOfBounds, When::Always},
    {"Rock", Banner::Unplayable, When::Always},
    {"Water", Banner::WaterHazard, When::Always},
};

bool IsDue(When when, const HoleProgress& hole) {
  if (when == When::Always) return true;
  if (hole.par < 3 || hole.par > 5) return false;
  const int approach = hole.par - 2;  // the shot that should reach the green
  return when == When::UpToTheApproach ? hole.shotNumber <= approach : hole.shotNumber < approach;
}

Surface SurfaceOf(const std::string& id) {
  const auto surface = SurfaceDefRepository::Find(id);
  return surface ? surface->surfaceGameParams : Surface();
}
bool LosesBall(const Surface& surface) { return surface.lostBall && surface.surfaceClass != "Water"; }
bool HasLeftItsSurface(const ShotResult& shot) { return shot.finalSurfaceId != shot.shotParameters->startSurfaceId; }

// If `hole` is null, as in a venue's game, every lie is announced.
ShotMessage DetermineLieMessage(const Surface& surface, const std::optional<HoleProgress>& hole) {
  const auto* row = std::ranges::find(lieRows, surface.surfaceClass, &LieRow::surfaceClass);
  if (surface.noMessaging || row == std::end(lieRows)) return {};
  return !hole || IsDue(row->when, *hole) ? Create(row->banner) : ShotMessage();
}

ShotMessage NewLieMessage(const ShotResult& shot, const std::optional<HoleProgress>& hole) {
  if (!HasLeftItsSurface(shot)) return {};
  const Surface surface = SurfaceOf(shot.finalSurfaceId);
  return LosesBall(surface) ? Create(Banner::LostBall) : DetermineLieMessage(surface, hole);
}

bool IsBeautifulShot(const ShotResult& shot, std::string_view startClass, const HoleProgress& hole) {
  const SwingType swing = shot.shotParameters->swingType;
  return !hole.isWinnersCircle && shot.distanceToPin <= beautifulShotFeet &&
         (startClass == "Tee" || startClass == "Sand" || startClass == "Fairway") && swing != SwingType::Chip &&
         swing != SwingType::Pitch;
}

// Praise for a shot from off the green that reaches it.
std::optional<Banner> FindApproachBanner(const ShotResult& shot, const HoleProgress& hole) {
  const SwingType swing = shot.shotParameters->swingType;
  const std::string startClass = SurfaceOf(shot.shotParameters->startSurfaceId).surfaceClass;
  if (swing == SwingType::Putt || startClass == "Green" || startClass == "Fringe") return std::nullopt;
  if (shot.isInCup) return swing == SwingType::Chip ? std::optional(Banner::ChipIn) : std::nullopt;
  if (SurfaceOf(shot.finalSurfaceId).surfaceClass != "Green") return std::nullopt;
  if (shot.hitPin) return Banner::HitThePin;
  if (IsBeautifulShot(shot, startClass, hole)) return Banner::BeautifulShot;
  return hole.score < hole.par ? std::optional(Banner::OnTheGreen) : std::nullopt;
}
}  // namespace

ShotMessage ForFullGame(const ShotResult& shot, const HoleProgress& hole) {
  const auto praise = FindApproachBanner(shot, hole);
  return praise ? Create(*praise) : NewLieMessage(shot, hole);
}

ShotMessage ForSkillChallenge(const ShotResult& shot, const HoleProgress& hole) {
  if (shot.isInCup) return Create(Banner::Ace);
  if (shot.hitPin) return Create(Banner::InTheCup);
  if (!HasLeftItsSurface(shot)) return {};
  const Surface surface = SurfaceOf(shot.finalSurfaceId);
  if (LosesBall(surface) && shot.penalty > 0 && !hole.isWinnersCircle) return Create(Banner::LostBall);
  return DetermineLieMessage(surface, hole);
}

ShotMessage ForVenueGame(const ShotResult& shot) { return NewLieMessage(shot, std::nullopt); }
}  // namespace LieMessage
