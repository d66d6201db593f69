/*
 * Turns a caught exception into one log line and builds the stack text that goes with it. `Report`
 * needs an exception in flight, since a bare `throw` without one ends the process. `Stack` walks
 * the chain of guards from the innermost outwards.
 */
#include "engine/object/Guard.h"

#include "engine/data/XmlDocument.h"
#include "engine/object/Component.h"
#include "engine/object/GameObject.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

void Guard::Report() const {
  std::string what = "an exception without a text";
  try {
    throw;
  } catch (const XmlParseException& error) {
    what = error.what() + (error.cause.empty() ? "" : ": " + error.cause);
  } catch (const std::exception& error) {
    what = error.what();
  } catch (...) {
  }
  if (World::Exists()) ++World::Now().errors;
  Log(LogLevel::Exception, (where ? ClassName(*where) + ": " : std::string()) + what);
}

std::string Guard::Stack() {
  std::string stack;
  for (const Guard* at = innermost; at; at = at->outer) {
    if (!at->where) continue;
    stack += ClassName(*at->where);
    const auto* component = dynamic_cast<const Component*>(at->where);
    std::string path;
    // Each parent goes in front: a component on Lamp in Room under Root gives `/Root/Room/Lamp`.
    for (const GameObject* object = component ? component->gameObject : nullptr; object; object = object->Parent()) {
      path = "/" + object->name + path;
    }
    stack += (path.empty() ? "" : " of " + path) + "\n";
  }
  return stack;
}
