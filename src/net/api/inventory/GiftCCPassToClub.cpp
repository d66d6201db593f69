#include "net/api/inventory/GiftCCPassToClub.h"

void GiftCCPassResponse::Fields(XmlFields& f) {
  f.List("Failures", "string", failUsers);
  f.List("Successes", "string", successUsers);
}
