/*
 * Holds the steps the avatar tools share: registering their scenes, starting services, downloading
 * definitions, and photographing a posed figure. A tool first calls StartServices, then passes one
 * of the file lists to Download, and only then can figures be built from the loaded configuration.
 * Photograph drives the menu figure through the AvatarManager singleton and hands the result to
 * WritePicture, which puts a PNG on disk.
 */
#include "avatar/tools/AvatarTools.h"

#include <fstream>

#include "avatar/AvatarAssetConfig.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/tools/AvatarCardPictures.h"
#include "avatar/tools/AvatarOptionPictures.h"
#include "avatar/tools/AvatarViewerController.h"
#include "avatar/tools/AvatarWearableController.h"
#include "core/app/ApplicationLogic.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "data/DefinitionDownload.h"
#include "debug/watcher/DebugWatcher.h"
#include "engine/device/Application.h"
#include "engine/draw/Picture.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/Scenes.h"
#include "engine/scene/WorldTemplate.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/WWWFactory.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentFiles.h"
#include "shop/equipment/models/ClubAssetConfig.h"

namespace AvatarTools {

// The position in sceneNames ties a name to its scene, so a reordering there has to be repeated
// here. The first two scenes open a world template with their controller; the other two only add a
// component to an empty scene object.
void RegisterScenes() {
  Scenes::Register(sceneNames[0], [](GameObject& scene) {
    WorldTemplate::Open<AvatarViewerController>("Scenes/AvatarViewer", &scene);
  });
  Scenes::Register(sceneNames[1], [](GameObject& scene) {
    WorldTemplate::Open<AvatarWearableController>("Scenes/WearableIcons", &scene);
  });
  Scenes::Register(sceneNames[2], [](GameObject& scene) { scene.Add<AvatarOptionPictures>(); });
  Scenes::Register(sceneNames[3], [](GameObject& scene) { scene.Add<AvatarCardPictures>(); });
}

// The environment comes first because WWWFactory::Init reads its settings from
// EnvironmentConfig::Instance().
void StartServices() {
  EnvironmentConfig::Init("Dev");
  if constexpr (ApplicationLogic::isDebugClient) DebugWatcher::Init();
  DebugUtils::Init();
  WWWFactory::Init(EnvironmentConfig::Instance().wwwFactory);
  BaseCommand::Init();
  RequestHandler::Init();
}

std::vector<DefinitionFile> AvatarFiles() {
  using namespace DefinitionDownload;
  return {Tablet<AvatarAssetConfig>("avatarAssetConfig.xml", "Loading avatar asset config", DefinitionDownload::Share),
          Tablet<AvatarCustomizationConfig>("AvatarCustomizationConfig.xml", "Loading avatar customization config",
                                            DefinitionDownload::Share)};
}

std::vector<DefinitionFile> AvatarAndClubFiles() {
  using namespace DefinitionDownload;
  std::vector<DefinitionFile> files = AvatarFiles();
  // The file is named after the current environment, so the services must be started before this
  // list is made.
  const std::string mobileConfig =
      EnvironmentConfig::GetDynamicEnvironmentPath() + EnvironmentConfig::Instance().environmentName + ".xml";
  // Goes to the front of the list, ahead of the avatar files, while the club files are appended
  // behind them.
  files.insert(files.begin(),
               Tablet<MobileConfigVars>(mobileConfig, "Loading app mobile config", MobileConfigRepository::Add));
  files.push_back(Tablet<ClubAssetConfig>("clubAssetConfig.xml", "Loading club asset config", Keep));
  files.push_back(EquipmentFile("clubs.xml", "Loading clubs", EquipmentDefRepository::RemoveAll<ClubDef>));
  return files;
}

Routine Download(std::vector<DefinitionFile> files) {
  *BaseCommand::leaveBreadcrumbDefault = false;
  co_await Call(DefinitionDownload::CreateManifestLoader(nullptr));
  co_await DefinitionDownload::Load(nullptr, std::move(files));
}

// Uses the manifest as a probe: an empty error means that the server answered, and the routine
// ends without keeping the content.
Routine ExpectServer() {
  const auto manifest = WWWFactory::Create(EnvironmentConfig::Instance().media.tabletMediaBaseUrl + "manifest.xml");
  co_await manifest;
  if (manifest->Error().empty()) co_return;
  Application::Quit();
  // Thrown after the request to quit, so this routine ends with the reason instead of returning as
  // if a server had been found.
  throw std::runtime_error("There is no server to load the figures from (" + manifest->Error() +
                           "). Start the tool with ./run, which brings one");
}

void WritePicture(const std::filesystem::path& path, const Picture& picture) {
  std::error_code ignored;  // an error shows when the file is written
  std::filesystem::create_directories(path.parent_path(), ignored);
  // The old picture goes before the new one is encoded, so a failed write doesn't leave an
  // outdated picture that looks new.
  std::filesystem::remove(path, ignored);
  const auto content = picture.EncodePng();
  std::ofstream file(path, std::ios::binary);
  file.write(reinterpret_cast<const char*>(content.data()), std::streamsize(content.size()));
  // Flushing pushes the buffered bytes out, so a failed open, a failed write and a full disk all
  // show up in this one test.
  if (!file.flush()) DebugUtils::LogError("Can't write " + path.string());
}

// Both parameters are taken by value because the routine still needs them after its waits, when
// the caller's arguments may be gone.
Routine Photograph(Portrait portrait, std::string file) {
  AvatarManager& manager = **AvatarManager::instance;
  co_await manager.LoadAvatar(std::make_shared<PlayerAvatarAsset>(portrait.figure), nullptr, true);
  // Fetched only after loading, since the figure may be missing then; in that case no picture is
  // written.
  const Ref<AvatarMenuController> figure(*AvatarManager::avatarController);
  if (!figure) co_return;
  manager.club->ShowClub(portrait.holdsClub);
  figure->PlayState(portrait.pose);
  // Gives the pose time to take effect before the camera's target is copied.
  co_await Seconds(portrait.seconds);
  const Picture picture = figure->camera->GetTexture2DCopy(figure->camera->avatarCamera->target, portrait.camera);
  // A file "hats/cap" ends up as "WebAssets/hats/cap.png" below the working directory, and
  // WritePicture creates the folder "hats".
  WritePicture(std::filesystem::current_path() / "WebAssets" / (file + ".png"), picture);
}
}  // namespace AvatarTools
