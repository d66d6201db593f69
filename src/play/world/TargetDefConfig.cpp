/*
 * Ties the targets and the shapes they consist of to XML; the shared instance comes from
 * `Downloaded`, and a hole's targets name these definitions by id.
 */
#include "play/world/TargetDefConfig.h"

#include "data/Downloaded.h"

TargetDefConfig& TargetDefConfig::Instance() { return Downloaded<TargetDefConfig>(); }

void TargetDefConfig::Fields(XmlFields& f) { f.List("targetDefs", "targetDef", targetDefs); }
void TargetDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.List(nullptr, "shape", shapes);
}
void TargetDef::Shape::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("radius", radius);
  f.Attribute("segments", segments);
  f.Attribute("rotation", rotation);
}
