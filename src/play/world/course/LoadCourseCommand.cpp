/*
 * Downloads the definitions of the active game in two rounds and stores them in the game and its
 * hole sessions. The first round fetches the course, tournament and hole definitions, the second
 * the file that each hole definition names for its maps and sounds. The second reads what the
 * first has stored, so the order is fixed. Each reply goes to a handler that returns a fault as
 * text, or nothing if the result was accepted.
 */
#include "play/world/course/LoadCourseCommand.h"

#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "core/text/StringHelper.h"
#include "data/CoverageIncludeDef.h"
#include "data/MediaProvider.h"
#include "engine/data/Format.h"
#include "net/transport/WWWWrapper.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleSession.h"
#include "play/world/terrain/Terrain.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "tournaments/TournamentDef.h"

namespace {
// The handler keeps a reference to the place, not a copy, so the place must still exist when the
// reply arrives.
template <class Def>
LoadServerAssetsCommand::Judge StoreIn(std::shared_ptr<const Def>& place) {
  return LoadServerAssetsCommand::HandleXml<Def>(
      [&place](Def def) { place = std::make_shared<const Def>(std::move(def)); });
}

// The tees that players of this game use on the hole.
std::vector<std::string> TeesInUse(const GameSession& game, const std::shared_ptr<HoleSession>& hole) {
  // Tees number the holes from 1, so the session at index 2 looks for tees of hole 3.
  const auto number = std::ranges::find(game.holeSessions, hole) - game.holeSessions.begin() + 1;
  std::vector<std::string> tees;
  for (const TeeCode& tee : game.teeCodes) {
    if (tee.holeNumber == number) tees.push_back(tee.code);
  }
  return tees;
}

// Returns the first fault found, or nothing. The layers are tested first because CheckLayers gets
// them dereferenced.
std::optional<std::string> FindHoleFault(const HoleDef& hole, const std::string& pinId,
                                         const std::vector<std::string>& teeIds) {
  const auto* terrain = hole.FindLayer(HoleDef::LayerDef::Id::Terrain);
  const auto* green = hole.FindLayer(HoleDef::LayerDef::Id::GreenTerrain);
  if (!terrain || !green) return "a layer of heights is missing";
  if (hole.appendHoleXml.url.empty()) return "the file of maps and sounds is not named";
  // An empty pin id skips this check.
  if (!pinId.empty() && !hole.FindRenderObjectPosition(pinId)) return "the pin is missing";
  for (const std::string& id : teeIds) {
    // A tee needs both its definition and a position on the hole.
    if (!hole.FindTeeDef(id) || !hole.FindRenderObjectPosition(id)) return "a tee is missing";
  }
  try {
    Terrain::CheckLayers(*terrain, *green);
  } catch (const TerrainDataException& error) {
    // Turns the exception into a fault text, so mismatched layers are reported like the other
    // faults.
    return error.what();
  }
  return {};
}

void AddHoleDef(LoadServerAssetsCommand& loader, const std::shared_ptr<HoleSession>& hole) {
  const std::string path = MediaProvider::GetDefinitionPath(hole->holeDefUrl);
  const std::string url = MediaProvider::GetHDMediaUrl(path);
  if (!EnvironmentConfig::Instance().media.useBinaryXml) DebugUtils::Log(url);
  loader.Add(url, LoadCourseCommand::HandleHoleDef(hole), MediaProvider::GetMediaUrl(path));
}
}  // namespace

LoadServerAssetsCommand::Judge LoadCourseCommand::HandleHoleDef(const std::shared_ptr<HoleSession>& hole) {
  // The tees are collected when the handler is created, not when the reply arrives, so the game
  // must be active and have its tee codes by then.
  return [hole, tees = TeesInUse(GameLogic::Game(), hole)](const WWWWrapper& reply) {
    std::shared_ptr<const HoleDef> def;
    // The definition is parsed into a local first. The hole gets it only after all checks, so a
    // faulty reply leaves hole->holeDef as it was.
    auto fault = StoreIn(def)(reply);
    if (!fault) fault = FindHoleFault(*def, hole->pinId, tees);
    if (!fault) hole->holeDef = def;
    return fault;
  };
}

Routine LoadCourseCommand::RunInternal() {
  const auto game = GameLogic::ActiveGameSession();
  ErrorTrackingManager::LeaveBreadcrumb(Format("Loading course: {0} {1}", {game->courseId, game->currentHoleIndex}));
  co_await LoadDefinitions(game);
  co_await LoadCoverageIncludes(game);
  ErrorTrackingManager::LeaveBreadcrumb("Loading course complete");
}

// Each of the two steps is half of the progress.
Ref<LoadServerAssetsCommand> LoadCourseCommand::CreateLoader(float progressBefore) {
  auto loader = LoadServerAssetsCommand::Create(this);
  // Halves the loader's share and adds the start: in the second step, which starts at 0.5, a share
  // of 0.5 is raised as 0.75.
  loader->onProgress.Add(this, [this, progressBefore](float share) { onProgress.Raise(progressBefore + share / 2); });
  return loader;
}

// Taking the pointer by value keeps the session alive across the wait, while the handlers write to
// its fields by reference.
Routine LoadCourseCommand::LoadDefinitions(std::shared_ptr<GameSession> game) {
  const auto loader = CreateLoader(0);
  const auto urlOf = [](const std::string& path) {
    return MediaProvider::GetMediaUrl(MediaProvider::GetDefinitionPath(path));
  };
  Guid clubCourse;  // a course that a club has put together has no definition
  if (!StringHelper::GuidTryParse(game->courseId, clubCourse)) {
    loader->Add(urlOf(game->courseDefUrl), StoreIn(game->courseDef));
  }
  if (!game->tournamentUrlPrefix.empty()) {
    loader->Add(urlOf(game->tournamentUrlPrefix + "Tournament.xml"), StoreIn(game->tournamentDef));
  }
  for (const auto& hole : game->holeSessions) AddHoleDef(*loader, hole);
  co_await Call(loader);
}

Routine LoadCourseCommand::LoadCoverageIncludes(std::shared_ptr<GameSession> game) {
  const auto loader = CreateLoader(0.5f);
  for (const auto& hole : game->holeSessions) {
    // Relies on the first step: HandleHoleDef stores holeDef there and rejects a definition whose
    // URL here is empty.
    loader->Add(MediaProvider::GetTabletMediaUrl(hole->holeDef->appendHoleXml.url), StoreIn(hole->coverageIncludeDef));
  }
  co_await Call(loader);
}
