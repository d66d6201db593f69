#include "avatar/tools/AvatarTools.h"

#include "avatar/AvatarAssetConfig.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "avatar/tools/AvatarViewerController.h"
#include "avatar/tools/AvatarWearableController.h"
#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "data/DefinitionDownload.h"
#include "debug/DebugWatcher.h"
#include "engine/object/Scenes.h"
#include "engine/scene/WorldTemplate.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/WWWFactory.h"

namespace AvatarTools {

void RegisterScenes() {
  Scenes::Register(sceneNames[0], [](GameObject& scene) {
    WorldTemplate::Open<AvatarViewerController>("Scenes/AvatarViewer", &scene);
  });
  Scenes::Register(sceneNames[1], [](GameObject& scene) {
    WorldTemplate::Open<AvatarWearableController>("Scenes/WearableIcons", &scene);
  });
}

void StartServices() {
  EnvironmentConfig::Init("Dev");
  DebugWatcher::Init();
  DebugUtils::Init();
  WWWFactory::Init(EnvironmentConfig::Instance().wwwFactory);
  BaseCommand::Init();
  RequestHandler::Init();
}

std::vector<DefinitionFile> AvatarFiles() {
  using namespace DefinitionDownload;
  return {
      Tablet<AvatarAssetConfig>("avatarAssetConfig.xml", "Loading avatar asset config", Share),
      Tablet<AvatarCustomizationConfig>("AvatarCustomizationConfig.xml", "Loading avatar customization config", Share)};
}

Routine Download(std::vector<DefinitionFile> files) {
  *BaseCommand::leaveBreadcrumbDefault = false;
  co_await DefinitionDownload::LoadManifests(nullptr);
  co_await DefinitionDownload::Load(nullptr, std::move(files));
}
}  // namespace AvatarTools
