#pragma once
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "play/world/course/HoleData.h"

class LoadServerAssetsCommand;
struct GameSession;
struct HoleSession;

// Downloads the flag, tee markers, views, heights and maps of the next hole. Until it is done, the game has no active
// hole data.
class LoadHoleCommand final : public TypedBaseCommand<LoadHoleCommand> {
 public:
  Event<void(float progress)> onProgress;  // 0 to 1

 private:
  Routine RunInternal() override;
  Routine LoadFlag(std::string id);
  void AddTeeMarkers(const std::string& id);
  void AddCoverages(const HoleDef& hole);
  void AddHeights(const HoleDef::LayerDef& terrainLayer, const HoleDef::LayerDef& greenLayer);
  void AddMiniMaps(const HoleSession& hole);

  Ref<LoadServerAssetsCommand> loader;
  std::shared_ptr<HoleData> holeData;
  TerrainData terrainData;
  std::optional<GreenTerrainData> greenTerrainData;
};
