/*
 * Maps the two XML elements of an account entry to its enums.
 */
#include "net/api/account/GetProviderRequest.h"

void UserAppBase::Fields(XmlFields& f) {
  f.Element("Platform", platform);
  f.Element("Type", platformType);
}
