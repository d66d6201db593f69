/*
 * Copies the caller's named values into the parameters of a start request.
 */
#include "net/api/multiplayer/StartRequest.h"

void StartRequest::AddRequestParameters(RequestParameters& parameters) const {
  // The prefix marks each entry as string data: a key of Mode is sent as Data_String_Mode.
  for (const auto& [key, value] : data) parameters.Add("Data_String_" + key, value);
}
