/*
 * Sends an event's settings and its named values.
 */
#include "net/api/multiplayer/RaiseChannelEventRequest.h"

void RaiseChannelEventRequest::AddRequestParameters(RequestParameters& parameters) const {
  // AppInstance, with value 5, becomes "#5".
  parameters.Add("Channel", "#" + std::to_string(int(channel)));
  parameters.Add("Code", code);
  parameters.Add("Count", count);
  parameters.Add("Filter", filter);
  parameters.Add("LeaseTime", leaseTime);
  parameters.Add("SuppressEvent", suppressEvent);
  // Key "Reason" is sent as "Data_String_Reason".
  for (const auto& [key, value] : data) parameters.Add("Data_String_" + key, value);
}
