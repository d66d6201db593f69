/*
 * Passes reads and clean-ups of packaged resources on to Resources and leaves breadcrumbs around
 * them: a read is recorded only while a level is loading, a clean-up both before and after the
 * call of ReleaseUnused.
 */
#include "data/JexResources.h"

#include "core/app/JexSceneManager.h"
#include "services/ErrorTrackingManager.h"

std::optional<std::string> JexResources::Load(const std::string& path, Resources::Kind kind) {
  if (JexSceneManager::IsLevelLoading())
    ErrorTrackingManager::LeaveBreadcrumb("Resources::FindBytes(\"" + path + "\")");
  return Resources::FindBytes(path, kind);
}

NextFrame JexResources::WaitForUnloadUnusedAssets(const std::string& message) {
  const std::string trail = message + " -- Resources::ReleaseUnused";
  ErrorTrackingManager::LeaveBreadcrumb(trail + " started");
  const NextFrame done = Resources::ReleaseUnused();
  ErrorTrackingManager::LeaveBreadcrumb(trail + " complete");
  return done;
}
