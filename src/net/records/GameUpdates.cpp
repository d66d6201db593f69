/*
 * Adds concession and gimme details to the session update. Fields is not virtual, so call it on
 * the concrete type.
 */
#include "net/records/GameUpdates.h"

void ConcededData::Fields(XmlFields& f) {
  GameSessionUpdateData::Fields(f);
  f.Attribute("ConcedeReceiverUserId", concedeReceiverUserId);
  f.Attribute("ConcederUserId", concederUserId);
}

void HoleConcededData::Fields(XmlFields& f) {
  // Has to come first: it reads IsHoleComplete and would otherwise overwrite the value set below.
  ConcededData::Fields(f);
  isHoleComplete = true;  // whatever the server says
}

void GimmeData::Fields(XmlFields& f) {
  GameSessionUpdateData::Fields(f);
  f.Attribute("Experience", experience);
  f.Attribute("NextShotPotential", nextShotPotential);
  f.Attribute("TotalPutts", totalPutts);
  f.List("Awards", "e", awards);
  f.List("NewLevelMessages", "e", newLevelMessages);
}
