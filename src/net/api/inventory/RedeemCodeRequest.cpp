/*
 * Reads the redeem reply: a status, then attachments from "e" entries.
 */
#include "net/api/inventory/RedeemCodeRequest.h"

void RedeemCodeResponse::Fields(XmlFields& f) {
  f.Element("Status", status);
  f.List("Attachments", "e", attachments);
}
