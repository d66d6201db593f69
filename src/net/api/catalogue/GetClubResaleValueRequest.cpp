/*
 * Reads the reply as plain text rather than XML; text that can't be read as a number is reported
 * as a parse failure.
 */
#include "net/api/catalogue/GetClubResaleValueRequest.h"

#include "net/transport/WWWWrapper.h"

void GetClubResaleValueRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  if (!ReadText(transfer.Text(), percentage)) FailToParse("Failed to parse server response.");
}
