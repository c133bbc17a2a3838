#pragma once

namespace hotel {

void requestOffer();
// The server decides whether it costs anything.
void requestRenewal();
// Paid ones, until a fighter of at least that class comes up.
void requestRenewals(int wantedClass, int count);
// By its place in the offer, 0 to 5.
void requestRecruit(int slot);

void requestWishPoints();
// By its row in the wish table.
void requestWish(int id);

}  // namespace hotel
