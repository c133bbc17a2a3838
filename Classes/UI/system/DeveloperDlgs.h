#pragma once

class Node;

// For those who work on the client; nothing in the game opens them.
Node* createSampleDlg(Node* parent);
Node* createTestDlg(Node* parent);
Node* createSortListDlg(Node* parent);
