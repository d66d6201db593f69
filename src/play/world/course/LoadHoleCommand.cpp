/*
 * Replaces the data of the active hole. It releases the old data, queues the downloads on one
 * shared loader, and builds the terrain once both sets of heights have arrived. The loader's
 * handlers fill members of the command, and the game receives the finished HoleData only in the
 * last step. The flag has its own loader and routine, which is awaited as well. A flag or tee
 * marker set that is already in place is kept.
 */
#include "play/world/course/LoadHoleCommand.h"

#include "core/logging/DebugUtils.h"
#include "data/CoverageIncludeDef.h"
#include "data/FilesAwaited.h"
#include "data/LoadAssetsCommand.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "net/transport/WWWWrapper.h"
#include "play/world/FlagAssetConfig.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/TeeMarkerController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

// Objects of the last hole still hold references to this data, so its memory is released explicitly.
static void ReleaseHoleData(GameSession& game) {
  // Clears the game's pointer before freeing anything, so that the released data can't be reached
  // through the game. There may be no earlier data, and either map may be null.
  const auto previous = std::exchange(game.activeHoleData, nullptr);
  if (!previous) return;
  if (previous->fairwayMiniMapTexture) previous->fairwayMiniMapTexture->Release();
  if (previous->greenMiniMapTexture) previous->greenMiniMapTexture->Release();
  if (previous->terrain) previous->terrain->terrainData.DisposeTerrainData();
}

Routine LoadHoleCommand::RunInternal() {
  const FilesAwaited awaited;
  co_await NextFrame();
  const auto game = GameLogic::ActiveGameSession();
  const auto hole = game->ActiveHoleSession();
  // This copy of the pointer keeps the definition alive, and with it the two layer references
  // below, across the waits.
  const auto holeDef = hole->holeDef;
  // LoadCourseCommand has checked that both layers exist and match.
  const HoleDef::LayerDef& terrainLayer = *holeDef->FindLayer(HoleDef::LayerDef::Id::Terrain);
  const HoleDef::LayerDef& greenLayer = *holeDef->FindLayer(HoleDef::LayerDef::Id::GreenTerrain);
  ReleaseHoleData(*game);
  // Must exist before the Add methods run: AddCoverages may write to it at once, and AddMiniMaps
  // takes the addresses of its textures.
  holeData = std::make_shared<HoleData>();

  loader = LoadServerAssetsCommand::Create(this);
  // Reports the shared loader only; the flag's download isn't counted.
  loader->onProgress.Add(this, [this](float share) { onProgress.Raise(share); });
  const auto flag = StartRoutine(LoadFlag(CourseLogic::GetFlagAssetId(*game)));
  AddTeeMarkers(CourseLogic::GetTeeMarkerAssetId(game.get()));
  AddCoverages(*holeDef);
  AddHeights(terrainLayer, greenLayer);
  AddMiniMaps(*hole);
  co_await Call(loader);
  co_await flag;

  // Has to wait for the loader, whose handlers fill terrainData and greenTerrainData. Both are
  // moved into the terrain.
  holeData->terrain = std::make_shared<Terrain>(
      Terrain::Load(terrainLayer, std::move(terrainData), greenLayer, std::move(greenTerrainData)));
  game->activeHoleData = std::move(holeData);
}

// The id is taken by value because the caller passes a temporary, which is gone before the
// coroutine ends.
Routine LoadHoleCommand::LoadFlag(std::string id) {
  const Ref<PinController> pin = RenderObjectController::Instance()->pinController;
  if (pin->GetFlagAsset() && pin->GetFlagAsset()->id == id) co_return;

  // Falls back to the default flag. If that fails too, the pin keeps its current flag.
  for (const std::string& candidate : {id, std::string(CourseLogic::defaultFlagId)}) {
    const FlagAssetConfig::SimpleFlagAssetDef* found = FlagAssetConfig::Instance().FindById(candidate);
    if (!found) {
      DebugUtils::LogError("Could not find flag asset: " + candidate);
      continue;
    }
    const auto def = *found;  // a copy, because the configuration may be replaced during the download
    const auto assets = LoadAssetsCommand::Create(this);
    assets->importance = Importance::Decoration;
    assets->Add(def.flag);
    assets->Add(def.pole);
    co_await assets->RunAndWait();
    // Both instances are made while the loader that holds their assets still exists.
    FlagAsset asset{def.id, assets->Instantiate(def.flag, nullptr), assets->Instantiate(def.pole, nullptr)};
    assets->Destroy();
    // The pole decides: a pole without a flag is accepted, while a flag without a pole is
    // destroyed and the next candidate is tried.
    if (asset.pole) co_return pin->SetFlagAsset(std::move(asset));
    if (asset.flag) asset.flag->Destroy();
  }
}

void LoadHoleCommand::AddTeeMarkers(const std::string& id) {
  const Weak<TeeMarkerController> markers = RenderObjectController::Instance()->teeMarkerController;
  if (id == markers->AssetId()) return;
  // Runs before the check for an empty id, so a hole without markers also loses the old ones.
  markers->SetAssetBundle(nullptr);  // removes the markers of the last course
  if (id.empty()) return;
  const std::string path = "assets/sprites/teemarkers/" + id + std::string(Bundle::ending);
  loader->AddAssetBundle(
      MediaProvider::GetTabletMediaBundleUrl(path),
      [markers, id](Bundle bundle) { markers->SetAssetBundle(TeeMarkerAssetBundle::Create(id, std::move(bundle))); },
      Importance::Decoration);
}

void LoadHoleCommand::AddCoverages(const HoleDef& hole) {
  // The views are either part of the hole definition and copied at once, or in a file of their
  // own, whose handler stores them later.
  if (!hole.coverageDefXml) {
    holeData->coverageDefs = hole.coverageDefs;
    return;
  }
  loader->AddParsedXml<CoverageDefConfig>(
      MediaProvider::GetMediaUrl(MediaProvider::GetDefinitionPath(hole.coverageDefXml->url)),
      [this](CoverageDefConfig list) { holeData->coverageDefs = std::move(list.coverageDefs); });
}

void LoadHoleCommand::AddHeights(const HoleDef::LayerDef& terrainLayer, const HoleDef::LayerDef& greenLayer) {
  // The layer is captured by copy. A returned text marks the reply as faulty, so unreadable
  // heights count as a failed download instead of ending in an exception.
  const auto takeTerrain = [this, terrainLayer](const WWWWrapper& reply) -> std::optional<std::string> {
    try {
      terrainData = TerrainData::Load(terrainLayer, reply.Text());
      return {};
    } catch (const TerrainDataException& error) {
      DebugUtils::LogHandledException(error, LogLevel::Info);
      return error.what();
    }
  };
  const auto takeGreen = [this, greenLayer](const Ref<Texture>& image) {
    greenTerrainData = GreenTerrainData::Load(greenLayer, *image->Pixels());
  };
  loader->Add(MediaProvider::GetMediaUrl(terrainLayer.clientUrl), takeTerrain);
  // The texture must be readable because the green's heights are taken from its pixels.
  loader->Add(MediaProvider::GetMediaUrl(greenLayer.clientUrl),
              LoadServerAssetsCommand::HandleTexture(takeGreen, Texture::Access::Readable));
}

void LoadHoleCommand::AddMiniMaps(const HoleSession& hole) {
  const CoverageIncludeDef::MiniMap& map = hole.coverageIncludeDef->miniMap;
  // Pairs each map's name with the address of its texture. The addresses stay valid until the
  // loader is done, since holeData is handed over only afterwards, and moving that pointer doesn't
  // move the object.
  for (const auto& [id, texture] :
       {std::pair("Fairway", &holeData->fairwayMiniMapTexture), std::pair("Green", &holeData->greenMiniMapTexture)}) {
    const auto* asset = map.GetMiniMapAsset(id);
    // Without an asset the texture stays null, which stands for a hole without this map.
    if (!asset) continue;
    const auto take = [texture](const Ref<Texture>& picture) { *texture = picture; };
    loader->Add(MediaProvider::GetAssetUrl2(map.url, asset->linkage),
                LoadServerAssetsCommand::HandleTexture(take, Texture::Access::Readable));
  }
}
