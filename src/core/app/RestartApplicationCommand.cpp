#include "core/app/RestartApplicationCommand.h"

#include "core/app/FrontEndCommand.h"
#include "core/app/JexSceneManager.h"
#include "net/transport/ClientSession.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/RavorerRequestQueueCommand.h"
#include "services/ErrorTrackingManager.h"
#include "ui/PanelFactory.h"
#include "ui/look/BackDropCommand.h"

static ProcessWide<Weak<RestartApplicationCommand>> atWork;

Routine RestartApplicationCommand::RunInternal() {
  onComplete.Add(this, [](BaseCommand* command) { command->Destroy(); });
  if (*atWork) co_return;
  *atWork = this;
  ErrorTrackingManager::LeaveBreadcrumb("RestartApplicationCommand: The application must restart");
  co_await EndOfFrame();
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();

  RavorerRequestQueueCommand::Init();
  RavorerRequestQueueCommand::Instance().Clear();
  DestroyOthers();
  PanelFactory::Instance()->RemoveAll();
  BackDropCommand::CreateAndRun(nullptr, true);
  RavorerRequestHandler::Instance().ClearActorSessionId();
  co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "RestartApplicationCommand");

  ClientSession::Init();
  FrontEndCommand::Create(nullptr)->Run();
}

void RestartApplicationCommand::DestroyOthers() {
  for (const auto& object : Root()->Children()) {
    if (&*object != gameObject) object->Destroy();
  }
}
