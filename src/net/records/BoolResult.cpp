/*
 * Maps the router result's own fields, then the optional yes or no.
 */
#include "net/records/BoolResult.h"

void BoolResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.Element("Bool", value);
}
