/*
 * Keeps a part's failure for the command to check later, and logs it only if the remote config
 * asks for that.
 */
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/object/Log.h"
#include "services/ErrorTrackingManager.h"

void ShootoutsComponentVisitor::Fail(FailId id, const std::string& breadcrumb, const std::source_location& where) {
  failed = true;
  // The enumerator's name is part of the string id: InvalidShootoutData looks up
  // "Shootouts.InvalidShootoutData".
  failMessage = StringTable::GetString("Shootouts." + std::string(NameOf(id)));
  if (!MobileConfigRepository::Vars().crashReporting.reportShootoutsHandledExceptions) return;
  const std::string text = std::string(where.function_name()) + ": " + breadcrumb;
  ErrorTrackingManager::LeaveBreadcrumb(text);
  Log(LogLevel::Warning, text);
}
