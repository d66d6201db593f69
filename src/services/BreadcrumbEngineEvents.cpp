/*
 * Builds the text of an object's breadcrumbs, such as "Ball - Started", and picks the one message
 * that gets a breadcrumb.
 */
#include "services/BreadcrumbEngineEvents.h"

#include "engine/data/Conversion.h"
#include "engine/object/GameObject.h"
#include "services/ErrorTrackingManager.h"

void BreadcrumbEngineEvents::Leave(const std::string& step) const {
  const bool hasName = gameObject && !gameObject->name.empty();
  ErrorTrackingManager::LeaveBreadcrumb((hasName ? gameObject->name : "Unknown Object") + " - " + step);
}

void BreadcrumbEngineEvents::ApplicationPaused(bool paused) { Leave("ApplicationPaused = " + ToText(paused)); }
void BreadcrumbEngineEvents::OnMessage(std::string_view message, const std::any& argument) {
  // The pointer form of `any_cast` gives null if the argument isn't an int; the other form would
  // throw.
  const int* count = std::any_cast<int>(&argument);
  if (message != "OnLowMemoryWarning" || !count) return;
  Leave("OnLowMemoryWarning - Total Count : " + std::to_string(*count) + " ");
}
