/*
 * Restarts the client once the current frame has ended and no scene is loading, with one restart
 * at a time.
 */
#include "core/app/RestartApplicationCommand.h"

#include "core/app/FrontEnd.h"
#include "core/app/JexSceneManager.h"
#include "services/ErrorTrackingManager.h"

// Weak, so a finished command doesn't block later restarts.
static ProcessWide<Weak<RestartApplicationCommand>> atWork;

Routine RestartApplicationCommand::RunInternal() {
  // Added before the check below, so a refused command is destroyed too.
  onComplete.Add(this, [](BaseCommand* command) { command->Destroy(); });
  if (*atWork) co_return;
  *atWork = this;
  ErrorTrackingManager::LeaveBreadcrumb("RestartApplicationCommand: The application must restart");
  co_await EndOfFrame();
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();

  co_await FrontEnd::RestartClient(Ref<BaseCommand>(this));
}

void FrontEnd::Restart() { RestartApplicationCommand::Create(nullptr)->Run(); }
