/*
 * Starts the front end, and restarts it within the running program. A restart first clears the
 * request queue, the other commands, the shared loader and the panels, then loads the menu scene
 * behind a new backdrop and takes the same path as a first start.
 */
#include "core/app/FrontEnd.h"

#include "app/start/FrontEndCommand.h"
#include "core/app/JexSceneManager.h"
#include "data/MultiLoader.h"
#include "menu/title/BackDropCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "ui/PanelFactory.h"

void FrontEnd::Start() {
  RavorerRequestHandler::Instance().ReturnToConfiguredHost();
  FrontEndCommand::Create(nullptr)->Run();
}

// Spares the command that asked for the restart, while the other commands directly under the root
// are destroyed.
static void DestroyCommandsBeside(const BaseCommand* spared) {
  for (const auto& object : BaseCommand::Root()->Children()) {
    if (&*object != spared->gameObject) object->Destroy();
  }
}

Routine FrontEnd::RestartClient(Ref<BaseCommand> asking) {
  RavorerRequestQueueCommand::Init();
  RavorerRequestQueueCommand::Instance().Clear();
  DestroyCommandsBeside(asking);
  MultiLoader::DestroySharedMultiLoader();
  PanelFactory::Instance()->RemoveAll();
  BackDropCommand::CreateAndRun(nullptr, true);
  RavorerRequestHandler::Instance().ClearActorSessionId();
  co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "RestartApplicationCommand");

  ClientSession::Init();
  Start();
}
