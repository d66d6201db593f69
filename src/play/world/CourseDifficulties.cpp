#include "play/world/CourseDifficulties.h"

#include "engine/data/XmlFields.h"
#include "engine/object/ProcessWide.h"

void CourseDifficulties::GreenSpeeds::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("rank", rank);
  f.Attribute("speed", speed);
}
void CourseDifficulties::Fields(XmlFields& f) { f.List("GreenSpeeds", "GreenSpeed", greenSpeeds); }

CourseDifficulties& CourseDifficulties::Instance() {
  static ProcessWide<CourseDifficulties> instance;
  return *instance;
}
