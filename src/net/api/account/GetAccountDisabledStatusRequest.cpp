#include "net/api/account/GetAccountDisabledStatusRequest.h"

void AccountBanStatusResult::Fields(XmlFields& f) { f.Element("Status", status); }
